import Casino.JourneyWorlds
import Casino.Ui

/// The journey is at its end.
StagePopup {
    id: scene

    readonly property bool all: JourneyWorlds.journeyFinished.isAllComplete()

    title: Tr.text(all ? "journey-worlds.amazing" : "journey-worlds.well_done")
    text: Tr.text(all ? "journey-worlds.all_completed" : "journey-worlds.all_explored")
    stage: all ? "stages/sun" : "stages/sea"
    hero: all ? "journeyworlds/journey-finished/visual-journey-finished-completely"
        : "journeyworlds/journey-finished/visual-journey-finished"
    perks: [
        {picture: "journeyworlds/general/star-full", text: Tr.text("journey-worlds.stars")},
        {picture: "icons/trophy", text: Tr.text("journey-worlds.score")}
    ]
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("journey-worlds.show_score")
        onClicked: {
            scene.closeScene();
            JourneyScenes.open(JourneyScenes.FinishedScore);
        }
    }
}
