import QtQuick
import Casino.Ui

/// The way to the shop, as long as there is one.
DefaultButton {
    kind: DefaultButton.Price
    icon: "icons/shop"
    text: Tr.text("topbar.shop")
    visible: PlayerLinks.canBuy
    implicitHeight: 52
    onClicked: PlayerLinks.openShop()
}
