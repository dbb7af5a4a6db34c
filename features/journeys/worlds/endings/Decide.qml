pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// Go on and look for the rest, or begin again with a booster.
ParchmentScene {
    id: scene

    readonly property bool all: JourneyWorlds.journeyFinished.isAllComplete()
    readonly property journeyStatsOverview stats: JourneyEndings.stats

    component Choice: Item {
        id: choice

        property string picture
        property string headline
        property string amount
        property string line

        width: 420
        height: 390

        SkinableImage { anchors.fill: parent; address: "journeyworlds/endings/great well" }
        SkinableImage { address: choice.picture; anchors.horizontalCenter: parent.horizontalCenter; y: 14; width: 190; height: 190 }
        Headline {
            x: 16
            y: 206
            width: parent.width - 2 * x
            horizontalAlignment: Text.AlignHCenter
            color: scene.ink
            text: choice.headline
        }
        Headline {
            x: 16
            y: 238
            width: parent.width - 2 * x
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: 44
            color: scene.ink
            text: choice.amount
        }
        Paragraph {
            x: 20
            y: 300
            width: parent.width - 2 * x
            height: 76
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
            color: scene.ink
            text: choice.line
        }
        NumberAnimation on scale { from: 0.6; to: 1; duration: 400; easing.type: Easing.OutBack }
    }

    title: Tr.text("journey-worlds.decide")
    buttons: [
        DefaultButton { visible: !scene.all; text: Tr.text("journey-worlds.keep_playing"); onClicked: scene.closeScene() },
        DefaultButton {
            kind: DefaultButton.Primary
            text: Tr.text("journey-worlds.start_over")
            onClicked: {
                scene.closeScene();
                JourneyScenes.open(JourneyScenes.FinishedConfirmation);
            }
        }
    ]

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: -4
        spacing: 20

        Choice {
            visible: !scene.all
            picture: "journeyworlds/journey-finished/visual-journey-finished"
            headline: Tr.text("journey-worlds.keep_playing")
            amount: scene.stats.percentText
            line: Tr.text("journey-worlds.keep_playing_text")
        }
        Choice {
            picture: "journeyworlds/journey-finished/visual-journey-finished-completely"
            headline: Tr.text("journey-worlds.start_over")
            amount: Tr.text(
                "journey-worlds.booster",
                {amount1: Format.number(scene.stats.replayBooster), amount2: Format.number(scene.stats.replayBoosterMax)}
            )
            line: Tr.text("journey-worlds.start_over_text")
        }
    }
}
