import Casino.FortunasChest
import Casino.Ui

StagePopup {
    id: scene

    title: Tr.text("fortuna.no_jokers")
    text: Tr.text("fortuna.no_jokers_text")
    stage: "stages/rose"
    hero: "icons/jokers"
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("fortuna.to_the_shop")
        onClicked: {
            FortunasChest.openJokerShop();
            scene.closeScene();
        }
    }
}
