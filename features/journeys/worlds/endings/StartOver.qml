import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The last question before the journey begins anew.
StagePopup {
    id: scene

    readonly property bool finished: JourneyWorlds.journeyFinished.finished

    title: Tr.text("journey-worlds.start_over_title")
    text: Tr.text("journey-worlds.start_over_warning")
    stage: "stages/rose"
    hero: "journeyworlds/journey-finished/visual-journey-finished-completely"
    onFinishedChanged: {
        if (!finished && !JourneyEndings.leaving.busy) // the answer was lost, but it has begun anew
            scene.closeScene();
    }
    perks: [
        {picture: "journeyworlds/flag", text: Tr.text("journey-worlds.start_over_lose")},
        {picture: "rewards/journey4pluskeys", text: Tr.text("journey-worlds.start_over_keep"), boosted: true}
    ]
    buttons: [
        DefaultButton { text: Tr.text("journey-worlds.keep_playing"); onClicked: scene.closeScene() },
        DefaultButton {
            kind: DefaultButton.Primary
            costs: true
            text: Tr.text("journey-worlds.start_over")
            follows: JourneyEndings.leaving
            onClicked: JourneyEndings.startOver()
        }
    ]

    Connections {
        target: JourneyEndings.leaving
        function onSucceeded() {
            scene.closeScene();
        }
    }
}
