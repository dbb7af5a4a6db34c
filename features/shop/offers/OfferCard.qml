pragma ComponentBehavior: Bound

import QtQuick
import Casino.Offers
import Casino.PriceDrop
import Casino.Ui

/// One price on its card, whose pictures come from a bundle. Its other side tells all that it brings.
Card {
    id: card

    required property offerPoint modelData
    required property int index
    readonly property offerPoint point: modelData
    readonly property var art: bundle.contents
    readonly property var goods: point.goods
    readonly property bool reduced: PriceDrop.discountActive && point.data.wasPriceMobile > 0
    property bool open: false
    property alias running: entry.running

    signal failed

    best: point.data.isBestOffer
    width: 330
    height: 560
    scale: 0

    focus: open // the back key turns it back before it leaves the offer, and then the one beside it
    onOpenChanged: if (!open) Array.from(parent.children).find(other => (other as OfferCard)?.open)?.forceActiveFocus()
    Keys.onEscapePressed: open = false
    Keys.onBackPressed: open = false

    Accessible.role: Accessible.Grouping
    Accessible.name: point.sentence

    DlcBundle { id: bundle; address: card.point.bundle; onChanged: if (failed) card.failed() }
    Image {
        anchors { fill: parent; margins: 5 }
        source: card.art.hero ?? ""
        mipmap: true
    }
    Badge {
        text: Theme.buttonText(card.point.badge)
        kind: Badge.Best
        size: Theme.size.tile
        anchors.horizontalCenter: parent.horizontalCenter
        y: -16
        opacity: 1 - help.opacity // it would stick out behind the other side
    }
    SkinableImage {
        visible: card.point.factor !== ""
        x: -22
        y: 26
        width: 108
        height: 108
        rotation: -10
        opacity: 1 - help.opacity
        address: "nativeoffers/burst"

        Caption { anchors.centerIn: parent; width: Math.min(implicitWidth, 60); text: card.point.factor; size: 32 }
    }
    Plate {
        look: "on art"
        x: 14
        y: 392 - height
        width: parent.width - 2 * x
        height: words.height

        Column {
            id: words

            width: parent.width

            FormerLabel {
                visible: card.point.was !== ""
                width: parent.width
                text: card.point.was
                font.pixelSize: Theme.size.tile
                horizontalAlignment: Text.AlignHCenter
            }
            Amount {
                width: parent.width
                text: card.point.amount
                font.pixelSize: 64
                horizontalAlignment: Text.AlignHCenter
            }
            Headline {
                width: parent.width
                text: card.point.unit
                horizontalAlignment: Text.AlignHCenter
            }
        }
    }
    Row {
        id: row

        // The card's own picture shows its first good, except tokens of the wheel, which all have the same.
        readonly property var shown: card.goods.slice(card.goods[0]?.key === "fortunas-wheel-token" ? 0 : 1)

        anchors.horizontalCenter: parent.horizontalCenter
        y: card.reduced ? 394 : 398
        spacing: 6
        scale: card.reduced ? 0.78 : 1 // the former price stands below
        transformOrigin: Item.Top

        Repeater {
            model: row.shown.slice(0, 3)

            RewardPicture {
                required property var modelData

                width: 54
                height: 54
                reward: modelData
            }
        }
        Headline { visible: row.shown.length > 3; height: 54; verticalAlignment: Text.AlignVCenter; text: "+" + (row.shown.length - 3) }
    }
    IconButton {
        visible: !card.open
        x: parent.width - width - 12
        y: 14
        glyph: "help"
        name: Tr.text("native_offer.what_it_brings")
        onClicked: card.open = true
    }
    Plate {
        look: "on art" // for the colours of the former price
        x: 24
        y: parent.height - height - 22
        width: parent.width - 2 * x
        height: Theme.measure.big
        visible: !card.open

        DiscountBuyButton {
            width: parent.width
            height: parent.height
            tier: card.point.data.priceMobile
            wasTier: card.reduced ? card.point.data.wasPriceMobile : 0
            gain: card.reduced ? PriceDrop.text : ""
            itemSlug: card.point.data.uniqueOfferId
            cartId: card.point.data.shoppingCartId
        }
    }
    Panel {
        id: help

        anchors.fill: parent
        visible: opacity > 0
        enabled: card.open
        opacity: card.open ? 1 : 0

        Behavior on opacity { NumberAnimation { duration: Theme.motion.popupIn } }
        TapArea {}
        Headline { x: 20; y: 24; width: parent.width - 100; text: Tr.text("native_offer.what_it_brings") }
        Flickable {
            id: list

            x: 20
            y: 96
            width: parent.width - 2 * x
            height: parent.height - y - 20
            contentHeight: all.height
            interactive: contentHeight > height
            clip: interactive
            boundsBehavior: Flickable.StopAtBounds

            ScrollMark { list: list }
            Column {
                id: all

                width: list.width - (list.interactive ? 12 : 0)
                spacing: Theme.space.row

                Repeater {
                    model: card.open ? card.goods : []

                    Well {
                        id: good

                        required property var modelData

                        width: parent?.width ?? 0
                        height: 82

                        RewardPicture { x: 10; y: 8; width: 66; height: 66; reward: good.modelData }
                        Column {
                            x: 88
                            width: parent.width - x - 10
                            anchors.verticalCenter: parent.verticalCenter

                            Amount { width: parent.width; visible: text !== ""; text: good.modelData.amountText }
                            Label {
                                width: parent.width
                                text: good.modelData.countedName
                                color: Ink.soft
                                font.pixelSize: Theme.size.small
                            }
                        }
                    }
                }
            }
        }
        CloseButton { x: parent.width - width - 12; y: 14; onClicked: card.open = false }
    }
    SequentialAnimation {
        id: entry

        PauseAnimation { duration: 120 * card.index }
        ScriptAction { script: Sounds.playOneShot("nativeoffers/pop") }
        NumberAnimation { target: card; property: "scale"; to: 1; duration: 450; easing.type: Easing.OutBack }
    }
}
