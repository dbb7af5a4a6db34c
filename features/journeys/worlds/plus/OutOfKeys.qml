import Casino.JourneyWorlds
import Casino.Ui

/// Something costs more keys than the player has.
StagePopup {
    id: scene

    title: Tr.text("journey-worlds.out_of_keys")
    text: Tr.text("journey-worlds.out_of_keys_text")
    stage: "stages/violet"
    hero: "journeyworlds/key-factory/visual-crystal-keys"
    perks: [
        {picture: "journeyworlds/guide/totem", text: Tr.text("journey-worlds.key_factory")},
        {picture: "rewards/journey4pluskeys", text: Tr.text("journey-worlds.key_shop")}
    ]
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("journey-worlds.to_key_shop")
        onClicked: {
            scene.closeScene();
            JourneyScenes.open(JourneyScenes.KeyShop);
        }
    }
}
