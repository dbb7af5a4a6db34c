import QtQuick
import Casino.Bailout
import Casino.Ui

/// For a player who lacks jokers. It closes with true when he goes to the shop.
PopupScene {
    id: scene

    picture: "icons/jokers"
    closable: false
    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()
    buttons: [
        DefaultButton {
            height: Theme.measure.big
            text: Tr.text(PlayerLinks.canBuy ? "jokerbailout.later" : "div.ok")
            onClicked: scene.closeScene()
        },
        DefaultButton {
            visible: PlayerLinks.canBuy
            height: Theme.measure.big
            kind: DefaultButton.Primary
            text: Tr.text("jokerbailout.get")
            onClicked: {
                Bailout.showJokers();
                scene.closeScene(true);
                ScenesManager.closeAllPopupScenes(); // they would hide the shop
            }
        }
    ]

    Headline {
        width: parent.width
        text: Tr.text("jokerbailout.title")
        font.pixelSize: Theme.size.popup
        horizontalAlignment: Text.AlignHCenter
    }
    Paragraph {
        visible: PlayerLinks.canBuy
        width: parent.width
        text: Tr.text("confirmation.need_jokers")
        font.pixelSize: Theme.size.tile
        horizontalAlignment: Text.AlignHCenter
    }
    Balance {
        anchors.horizontalCenter: parent.horizontalCenter
        icon: "icons/joker"
        isValue: false
        amount: Tr.text("confirmation.balance", {amount: UserData.jokersText})
        name: Tr.text("div.jokers")
    }
}
