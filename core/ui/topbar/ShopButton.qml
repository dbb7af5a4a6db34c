import QtQuick
import Casino.Ui

/// The way to the shop.
DefaultButton {
    id: shop

    kind: DefaultButton.Price
    costs: false
    icon: "icons/shop"
    text: Tr.text("topbar.shop")
    implicitHeight: 52
    onClicked: PlayerLinks.openShop()

    Row {
        x: parent.width - width + 8
        y: parent.height - 17

        Place { name: "shop button" }
    }
    PaintedLabel { button: shop }
}
