import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// A new season has begun, and with it a new journey.
StagePopup {
    id: scene

    title: Tr.text("journey-worlds.reset_title", {season: JourneyWorlds.season.seasonNumber})
    text: Tr.text("journey-worlds.reset_text")
    stage: "stages/sea"
    hero: "journeyworlds/journey-finished/visual-journey-finished"
    perks: [
        {picture: "journeyworlds/compass icon", text: Tr.text("journey-worlds.secrets")},
        {picture: "common/chest", text: Tr.text("journey-worlds.rewards")}
    ]
    Component.onCompleted: chime.play()
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("journey-worlds.open_journey")
        onClicked: {
            scene.closeScene();
            JourneyWorlds.openMainScene();
        }
    }

    SkinableAudioInjector { id: chime; address: "journeyworlds/sounds/popup-small"; feature: JourneyWorlds.name }
}
