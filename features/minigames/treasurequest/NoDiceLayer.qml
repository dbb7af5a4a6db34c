import Casino.TreasureQuest
import Casino.Ui

ThrowPopup {
    id: scene

    title: Tr.text("treasurequest.no_dice")
    text: Tr.text("treasurequest.no_dice_text")
    perks: [
        {picture: "icons/free spins", text: Tr.text("treasurequest.by_spins")},
        {picture: "icons/joker", text: Tr.text("treasurequest.by_jokers", {amount: TreasureQuest.data.jokerThrowCosts})}
    ]
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("treasurequest.get_throw")
        onClicked: {
            TreasureQuest.openBuyDiceLayer();
            scene.closeScene();
        }
    }
}
