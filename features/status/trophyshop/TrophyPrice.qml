import QtQuick
import Casino.TrophyShop
import Casino.Ui

/// An item's price: with a grey cup and a lock while it is too dear.
Plate {
    id: price

    required property trophyItem item

    look: item.isTooDear ? "pill" : "price"
    width: 152
    height: Theme.measure.small

    Row {
        anchors { centerIn: parent; verticalCenterOffset: price.item.isTooDear ? 0 : -2 }
        spacing: Theme.space.line

        SkinableImage { visible: price.item.isTooDear; width: 26; height: 28; address: "icons/lock" }
        Caption {
            width: Math.min(implicitWidth, 76)
            height: 28
            text: price.item.priceText
            size: Theme.size.title
            color: price.inkColor
        }
        SkinableImage {
            width: 28
            height: 28
            address: price.item.isTooDear ? "icons/trophy" : "premiumshop/small cup"
            grey: price.item.isTooDear
        }
    }
}
