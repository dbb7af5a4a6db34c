import Casino.TreasureQuest
import Casino.Ui

ThrowPopup {
    id: scene

    title: Tr.text("treasurequest.no_dice")
    text: Tr.text("treasurequest.no_dice_text")
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("treasurequest.get_throw")
        onClicked: {
            TreasureQuest.openBuyDiceLayer();
            scene.closeScene();
        }
    }
}
