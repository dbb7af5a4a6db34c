import QtQuick
import Casino.Boosters
import Casino.Ui

/// The wallet is too short for a booster: the way to its section of the shop.
PopupScene {
    id: scene

    property bool jokers: false

    picture: jokers ? "icons/jokers" : "rewards/chips"
    closable: false
    buttons: [
        DefaultButton {
            text: Tr.text(PlayerLinks.canBuy ? "boosterinventoryv2.later" : "div.ok")
            onClicked: scene.closeScene()
        },
        DefaultButton {
            visible: PlayerLinks.canBuy
            kind: DefaultButton.Primary
            text: Tr.text("confirmation.to_shop")
            onClicked: {
                Boosters.openShop(scene.jokers ? "joker" : "chips");
                scene.closeScene();
            }
        }
    ]

    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()

    Headline {
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Theme.size.popup
        text: Tr.text(scene.jokers ? "boosterinventoryv2.no_jokers" : "boosterinventoryv2.no_chips")
    }
    Paragraph {
        visible: PlayerLinks.canBuy
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Theme.size.tile
        text: Tr.text("boosterinventoryv2.top_up")
    }
    SlidingBalance { parent: scene; jokers: scene.jokers }
}
