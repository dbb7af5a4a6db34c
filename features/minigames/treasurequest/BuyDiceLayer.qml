import Casino.TreasureQuest
import Casino.Ui

ThrowPopup {
    id: scene

    title: Tr.text("treasurequest.extra_roll", {amount: 1})
    text: Tr.text("treasurequest.extra_roll_text")
    perks: [
        {picture: "treasurequest/die 5", text: Tr.text("treasurequest.piece_moves")},
        {picture: "treasurequest/die 0", text: Tr.text("treasurequest.gift_face")}
    ]
    buttons: DefaultButton {
        kind: DefaultButton.Price
        icon: "icons/joker"
        text: TreasureQuest.data.jokerThrowCosts
        name: Tr.text("treasurequest.buy", {amount: TreasureQuest.data.jokerThrowCosts})
        onClicked: {
            scene.closeScene();
            TreasureQuest.buyDice();
        }
    }
}
