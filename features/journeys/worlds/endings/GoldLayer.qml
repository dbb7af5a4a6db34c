import Casino.JourneyWorlds
import Casino.Ui

/// A plus task is still open, and would fill the golden chest further.
StagePopup {
    id: scene

    title: Tr.text("journey-worlds.gold_title")
    text: Tr.text("journey-worlds.gold_text")
    hero: "journeyworlds/chapter/great-chest-3-chained"
    perks: [{picture: "journeyworlds/chapter/waypoint-plus", text: Tr.text("journey-worlds.gold_bonus"), boosted: true}]
    buttons: [
        DefaultButton { text: Tr.text("journey-worlds.gold_wait"); onClicked: scene.closeScene() },
        DefaultButton {
            kind: DefaultButton.Primary
            text: Tr.text("journey-worlds.gold_open")
            onClicked: {
                scene.closeScene();
                JourneyScenes.open(JourneyScenes.ChapterCollect);
            }
        }
    ]
}
