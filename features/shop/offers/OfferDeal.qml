pragma ComponentBehavior: Bound

import QtQuick
import Casino.Offers
import Casino.PriceDrop
import Casino.ShopCommon
import Casino.Ui

/// One of several prices: its pile, its goods and its button on a card. The largest one carries the offer's own picture.
Card {
    id: deal

    required property offerPoint modelData
    readonly property offerPoint point: modelData
    property offerTemplate art
    /// 1: the card comes in. 2: so does its badge.
    property int phase: 0
    readonly property bool reduced: PriceDrop.discountActive && point.data.wasPriceMobile > 0
    /// What the line above all prices says already isn't said again.
    property int known: 0
    readonly property int total: point.data.multipliers.total

    width: best ? 480 : 400
    height: best ? 496 : goods.rows > 2 ? 472 : 432 // its pile needs some room above three rows of goods
    scale: phase > 0 ? 1 : 0

    Accessible.role: Accessible.Grouping
    Accessible.name: point.sentence

    Behavior on scale { NumberAnimation { duration: 450; easing.type: Easing.OutBack } }
    Item {
        visible: deal.best
        anchors { fill: parent; margins: 10 }
        clip: true

        Rays {
            x: (parent.width - width) / 2
            y: stage.y + stage.height / 2 - 10 - height / 2
            width: 900
            height: 900
            color: deal.art.light
            opacity: 0.5
        }
    }
    Item {
        id: stage
        x: 12
        y: 8
        width: parent.width - 2 * x
        height: amount.y - y

        Glow {
            anchors.centerIn: parent
            width: parent.width * 0.9
            height: parent.height * 1.3
            color: deal.best ? deal.art.light : Theme.color.art
            opacity: 0.7
        }
        // Read at once: beside the main thread, the bundle could be given back before its file is open.
        Image {
            anchors.fill: parent
            visible: deal.best && deal.point.pack === ""
            source: visible ? deal.art.hero : ""
            fillMode: Image.PreserveAspectFit
            mipmap: true
        }
        SkinableImage {
            visible: deal.point.pack !== ""
            anchors.centerIn: parent
            width: height * 0.88
            height: parent.height
            address: visible ? "nativeoffers/pack " + deal.point.pack : ""
        }
        SkinableImage {
            id: pile

            readonly property var main: deal.point.data.primary

            visible: !deal.best && deal.point.pack === "" && main.type.toLowerCase() === "chips"
            anchors.centerIn: parent
            width: Math.min(parent.height, 190)
            height: width
            address: visible ? "nativeoffers/pile" : ""
        }
        RewardPicture {
            visible: !deal.best && deal.point.pack === "" && !pile.visible
            anchors.centerIn: parent
            width: Math.min(parent.height, 160)
            height: width
            reward: visible ? deal.point.main : null
            counted: true
        }
        IconButton {
            visible: deal.point.pack !== ""
            x: parent.width - width
            y: 6
            glyph: "help"
            name: Tr.text("native_offer.pack_details")
            onClicked: NativeOffers.showStickerPack(deal.point)
        }
    }
    Amount {
        id: amount
        x: 16
        y: words.y - height
        width: parent.width - 2 * x
        text: deal.point.amount
        font.pixelSize: deal.best ? 58 : 46
        horizontalAlignment: Text.AlignHCenter
    }
    WorthLine {
        id: words
        anchors.horizontalCenter: parent.horizontalCenter
        y: goods.y - height - (deal.point.goods.length > 0 ? Theme.space.tile : 0)
        room: parent.width - 32
        point: deal.point
    }
    GoodsGrid {
        id: goods
        x: 20
        y: button.y - height - (deal.reduced ? 30 : Theme.space.card)
        width: parent.width - 2 * x
        height: Math.min(176, implicitHeight)
        goods: deal.point.goods
        cellHeight: rows < 2 ? 64 : rows < 3 ? 56 : 52
        largest: 212
    }
    Plate {
        id: button
        look: "on art" // for the colours of the former price
        x: 22
        y: parent.height - height - 20
        width: parent.width - 2 * x
        height: deal.best ? 80 : 70

        DiscountBuyButton {
            width: parent.width
            height: parent.height
            tier: deal.point.data.priceMobile
            wasTier: deal.reduced ? deal.point.data.wasPriceMobile : 0
            gain: deal.reduced ? PriceDrop.text : ""
            itemSlug: deal.point.data.uniqueOfferId
            cartId: deal.point.data.shoppingCartId
        }
    }
    Badge {
        visible: deal.point.data.isBestOffer
        x: -8
        y: -14
        kind: Badge.Best
        size: Theme.size.text
        text: Theme.buttonText(Tr.text("piggybank.help_badge_best_value"))
    }
    SkinableImage {
        visible: deal.total > 0 && deal.total !== deal.known
        x: deal.width - 84
        y: -34
        width: 108
        height: 113
        rotation: 12
        address: "nativeoffers/burst"
        opacity: deal.phase > 1 ? 1 : 0
        scale: deal.phase > 1 ? 1 : 3

        Behavior on opacity { NumberAnimation { duration: 250 } }
        Behavior on scale { NumberAnimation { duration: 500; easing.type: Easing.OutBack } }
        Caption {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 34
            width: Math.min(implicitWidth, 67)
            text: "+" + deal.total + "%"
            size: 24
        }
        Caption {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 60
            width: Math.min(implicitWidth, 64)
            text: Tr.text("native_offer.bonus")
            family: Theme.font.text
            size: 14
        }
    }
}
