import QtQuick
import Casino.Profile
import Casino.Ui

/// Shows a cosmetic on the player's picture, and closes with whether they want to buy it.
StagePopup {
    id: scene

    readonly property int price: Number(parameter.priceJoker) || 0

    needs: ["cosmetic", "priceJoker"]
    title: Tr.text("profile.suits_you")
    text: Tr.text("profile.buy_question")
    stage: "stages/rose"
    buttonHeight: Theme.measure.big
    actors: Mannequin {
        x: 62
        y: 150
        width: 184
        player: ({avatarUrl: scene.parameter.picUrl ?? "", cosmetics: [scene.parameter.cosmetic]})
    }
    buttons: [
        DefaultButton { text: Tr.text("div.no_button"); onClicked: scene.closeScene(false) },
        DefaultButton { kind: DefaultButton.Primary; costs: true; text: Tr.text("avatar.buy"); onClicked: scene.closeScene(true) }
    ]
    Component.onCompleted: {
        if (price <= 0) {
            console.error("Can't find joker price in ConfirmPurchaseLayer scene parameter.");
            closeScene(false);
        }
    }

    Card {
        width: parent.width
        height: 210

        JokerPlate {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 52
            width: 190
            height: 58
            text: Format.toChipString(scene.price)
        }
        Label {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 132
            text: Tr.text("confirmation.balance", {amount: UserData.jokersText})
            color: Ink.soft
        }
    }
}
