pragma ComponentBehavior: Bound

import QtQuick
import Casino.Offers
import Casino.PriceDrop
import Casino.Ui

/// What the only price of a big offer brings: the amount on its ribbon, what it was, and the button with the bonus on it.
Plate {
    id: price

    required property offerPoint modelData
    readonly property offerPoint point: modelData
    /// 1: the price comes in. 2: so does its badge.
    property int phase: 0
    readonly property bool reduced: PriceDrop.discountActive && point.data.wasPriceMobile > 0
    readonly property int total: point.data.multipliers.total

    look: "on art" // for the colours of the former price
    width: 664
    height: 260

    Accessible.role: Accessible.StaticText
    Accessible.name: point.sentence

    SkinableImage {
        id: ribbon

        anchors.horizontalCenter: parent.horizontalCenter
        address: "nativeoffers/ribbon"
        opacity: price.phase > 0 ? 1 : 0

        Behavior on opacity { NumberAnimation { duration: 1000 } }
        Lettering {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 18
            width: Math.min(implicitWidth, 480)
            text: price.point.amount
            size: 72
            arc: 0.08
        }
    }
    Plate {
        visible: price.point.was !== "" || price.point.unit !== ""
        look: "pill"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 112
        width: words.width * words.scale + 46
        height: 38
        opacity: ribbon.opacity

        WorthLine {
            id: words

            anchors.centerIn: parent
            room: 470
            point: price.point
            size: Theme.size.tile
        }
    }
    DiscountBuyButton {
        id: button

        anchors.horizontalCenter: parent.horizontalCenter
        y: 170 + (price.reduced ? 12 : 0) + drop
        width: 380
        height: 84
        property real drop: price.phase > 0 ? 0 : 200

        opacity: price.phase > 0 ? 1 : 0
        tier: price.point.data.priceMobile
        wasTier: price.reduced ? price.point.data.wasPriceMobile : 0
        gain: price.reduced ? PriceDrop.text : ""
        itemSlug: price.point.data.uniqueOfferId
        cartId: price.point.data.shoppingCartId

        Behavior on drop { NumberAnimation { duration: 500; easing.type: Easing.OutBack } }
    }
    SkinableImage {
        id: burst

        visible: price.total > 0
        x: 472
        y: button.y - 26
        rotation: 12
        address: "nativeoffers/burst"
        opacity: price.phase > 1 ? 1 : 0
        scale: price.phase > 1 ? 1 : 3

        Behavior on opacity { NumberAnimation { duration: 250 } }
        Behavior on scale { NumberAnimation { duration: 500; easing.type: Easing.OutBack } }
        Caption {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 42
            width: Math.min(implicitWidth, 82)
            text: "+" + price.total + "%"
            size: 28
        }
        Caption {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 73
            width: Math.min(implicitWidth, 76)
            text: Tr.text("native_offer.bonus")
            family: Theme.font.text
            size: 16
        }
    }
}
