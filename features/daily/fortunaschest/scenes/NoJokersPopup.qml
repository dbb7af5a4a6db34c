import Casino.FortunasChest
import Casino.Ui

StagePopup {
    id: scene

    title: Tr.text("fortuna.no_jokers")
    text: PlayerLinks.canBuy ? Tr.text("fortuna.no_jokers_text") : ""
    stage: "stages/rose"
    hero: "icons/jokers"
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text(PlayerLinks.canBuy ? "fortuna.to_the_shop" : "div.got_it")
        onClicked: {
            if (PlayerLinks.canBuy)
                FortunasChest.openJokerShop();
            scene.closeScene();
        }
    }
}
