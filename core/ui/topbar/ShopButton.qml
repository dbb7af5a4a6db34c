import QtQuick
import Casino.Ui

/// The way to the shop.
DefaultButton {
    kind: DefaultButton.Price
    icon: "icons/shop"
    text: Tr.text("topbar.shop")
    implicitHeight: 52
    onClicked: PlayerLinks.openShop()

    Row {
        x: parent.width - width + 6
        y: -13

        Place { name: "shop button" }
    }
}
