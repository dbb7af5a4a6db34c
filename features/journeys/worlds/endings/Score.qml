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
    tools: IconButton { visible: !scene.over; glyph: "help"; name: Tr.text("div.help"); onClicked: JourneyGuide.explain(9) }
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

    ScoreSheet { y: scene.over ? 50 : 20 }
    Item { // the booster is a measure, not a button
        objectName: "replay"
        visible: !scene.over
        x: 342
        y: 268
        width: parent.width - x
        height: 64

        SkinableImage { width: 60; height: 60; address: "journeyworlds/rocket" }
        Label {
            x: 76
            width: parent.width - x
            color: scene.ink
            text: Tr.text("journey-worlds.score_description_top", {amount: Format.number(scene.stats.replayBooster)})
        }
        ProgressBar {
            x: 76
            y: 36
            width: parent.width - x - worth.width - Theme.space.tile
            height: 18
            kind: ProgressBar.Value
            progress: scene.stats.replayBoosterMax > 0 ? scene.stats.replayBooster / scene.stats.replayBoosterMax : 0
        }
        Caption {
            id: worth
            anchors.right: parent.right
            y: 45 - height / 2
            text: Tr.text(
                "journey-worlds.booster",
                {amount1: Format.number(scene.stats.replayBooster), amount2: Format.number(scene.stats.replayBoosterMax)}
            )
            size: Theme.size.tile
            color: scene.ink
        }
    }
    Paragraph {
        y: 356
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        color: scene.ink
        font.pixelSize: Theme.size.tile
        text: scene.over ? Tr.text("journey-worlds.replay_count", {count: scene.stats.replays})
            : Tr.text(scene.all ? "journey-worlds.score_description_bottom2" : "journey-worlds.score_description_bottom1")
    }
}
