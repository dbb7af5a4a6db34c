pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// Go on and look for the rest, or begin again with a booster.
ParchmentScene {
    id: scene

    readonly property journeyStatsOverview stats: JourneyEndings.stats

    component Choice: Card {
        id: choice

        property string picture
        property string headline
        property string amount
        property string line
        property alias action: button.text
        property bool primary: false

        signal chosen

        best: primary
        width: 400
        height: 430

        SkinableImage { address: choice.picture; anchors.horizontalCenter: parent.horizontalCenter; y: 12; width: 180; height: 180 }
        Headline { x: 16; y: 196; width: 368; horizontalAlignment: Text.AlignHCenter; text: choice.headline }
        Amount { x: 16; y: 236; width: 368; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 38; text: choice.amount }
        Paragraph { x: 20; y: 286; width: 360; horizontalAlignment: Text.AlignHCenter; text: choice.line }
        DefaultButton {
            id: button
            x: 20
            y: 348
            width: 360
            height: 66
            kind: choice.primary ? DefaultButton.Primary : DefaultButton.Secondary
            onClicked: choice.chosen()
        }
        NumberAnimation on scale { from: 0.6; to: 1; duration: 400; easing.type: Easing.OutBack }
    }

    title: Tr.text("journey-worlds.decide")

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: Theme.space.group

        Choice {
            visible: !JourneyWorlds.journeyFinished.isAllComplete()
            picture: "journeyworlds/journey-finished/visual-journey-finished"
            headline: Tr.text("journey-worlds.keep_playing")
            amount: scene.stats.percentText
            line: Tr.text("journey-worlds.keep_playing_text")
            action: Tr.text("journey-worlds.keep_playing")
            onChosen: scene.closeScene()
        }
        Choice {
            primary: true
            picture: "journeyworlds/journey-finished/visual-journey-finished-completely"
            headline: Tr.text("journey-worlds.start_over")
            amount: Tr.text("journey-worlds.booster", {amount1: scene.stats.replayBooster, amount2: scene.stats.replayBoosterMax})
            line: Tr.text("journey-worlds.start_over_text")
            action: Tr.text("journey-worlds.start_over")
            onChosen: {
                scene.closeScene();
                JourneyScenes.open(JourneyScenes.FinishedConfirmation);
            }
        }
    }
}
