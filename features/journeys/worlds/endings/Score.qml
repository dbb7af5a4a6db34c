import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The score: of a journey that goes on, or of a season that is over.
ParchmentScene {
    id: scene

    readonly property bool over: JourneyEndings.seasonOver
    readonly property bool all: JourneyWorlds.journeyFinished.isAllComplete()
    readonly property journeyStatsOverview stats: JourneyEndings.stats
    property bool told: false

    function tell() {
        if (told || over || JourneyEndings.score.state !== Loading.Ready)
            return;
        told = true;
        JourneyGuide.scoreShown();
    }

    title: over ? Tr.text("journey-worlds.season_over", {value: JourneyWorlds.season.seasonNumber}) : Tr.text("journey-worlds.score")
    buttons: [
        DefaultButton { visible: !scene.over; text: Tr.text("journey-worlds.back"); onClicked: scene.closeScene() },
        DefaultButton {
            objectName: "next-btn"
            visible: !scene.over
            kind: DefaultButton.Primary
            text: Tr.text("div.next")
            onClicked: {
                scene.closeScene();
                JourneyScenes.open(JourneyScenes.FinishedDecide);
            }
        },
        DefaultButton {
            visible: scene.over
            kind: DefaultButton.Primary
            text: Tr.text("div.ok")
            follows: JourneyEndings.leaving
            onClicked: JourneyEndings.leaveSeason()
        }
    ]

    Connections {
        target: JourneyEndings.score
        function onStateChanged() {
            scene.tell();
        }
    }
    Connections {
        target: JourneyEndings.leaving
        function onSucceeded() {
            scene.closeScene();
        }
    }
    Timer { interval: 300; running: true; onTriggered: scene.tell() }

    Paragraph {
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        color: AssetManager.color("journeyworlds/palette/parchmentInk")
        font.pixelSize: Theme.size.tile
        text: scene.over ? Tr.text("journey-worlds.replay_count", {count: scene.stats.replays}) : Tr.text("journey-worlds.score_description_top", {amount: scene.stats.replayBooster})
    }
    IconButton {
        visible: !scene.over
        glyph: "help"
        name: Tr.text("div.help")
        width: 44
        height: 44
        onClicked: JourneyGuide.tell(9)
    }
    ScoreSheet { x: 0; y: scene.over ? 96 : 62 }
    Item {
        objectName: "replay"
        visible: !scene.over
        y: 344
        width: parent.width
        height: 92

        Plate { look: "pill value"; x: 0; y: 14; width: 252; height: 56; Caption { anchors.fill: parent; text: Tr.text("journey-worlds.booster", {amount1: scene.stats.replayBooster, amount2: scene.stats.replayBoosterMax}); size: 24; color: Ink.value } }
        Paragraph {
            x: 290
            width: parent.width - x
            height: parent.height
            verticalAlignment: Text.AlignVCenter
            color: AssetManager.color("journeyworlds/palette/parchmentInk")
            text: Tr.text(scene.all ? "journey-worlds.score_description_bottom2" : "journey-worlds.score_description_bottom1")
        }
    }
}
