import QtQuick
import Casino.Shop
import Casino.Ui

/// The face of everything that is sold.
CardFace {
    id: pack

    readonly property bool asksForOffer: face.kind === ShopCardKind.NativeOffer
    readonly property bool hasExtras: face.extras.length > 0 || face.longText !== ""
    /// A small card has one line for its title or its former price.
    readonly property bool showsFormerPrice: face.wasTier > 0 && !asksForOffer
    readonly property real wordsEnd: buttonPlace.y - (showsFormerPrice ? (small ? 28 : 52) : small ? 4 : Theme.space.card)
    readonly property string goods: (face.amount + " " + face.title + " " + face.heading).trim()

    Item {
        anchors.fill: parent
        visible: opacity > 0
        opacity: extras.open && pack.small ? 0 : 1

        Behavior on opacity {
            NumberAnimation { duration: Theme.motion.cover }
        }
        Beams {
            visible: pack.big && !pack.painted
            anchors.centerIn: art
            width: visible ? pack.width - 6 : 0
            height: width
            opacity: 0.7 * art.scale
        }
        CardArt {
            id: art

            y: pack.small ? -4 : heading.y + heading.height
            width: pack.width
            height: words.restY - y + (pack.small ? 2 : 0)
            // The picture gives way to the open extras.
            transformOrigin: Item.Top
            scale: Math.max(0, 1 - (words.restY - words.y) / height)
            opacity: Math.min(1, 5 * scale - 1)
            size: Math.min(width - (pack.big ? 10 : 24), height)
            face: pack.face
            painted: pack.painted
        }
        Item {
            id: heading

            visible: words.y >= y + height
            x: Theme.space.edge
            y: Theme.space.edge
            width: pack.width - 2 * x
            height: pack.small || pack.face.heading === "" ? 0 : pack.big ? 56 : line.height

            Lettering {
                anchors.centerIn: parent
                width: Math.min(implicitWidth, parent.width)
                text: pack.big ? Theme.buttonText(pack.face.heading) : ""
                size: Theme.size.screen
                arc: 0.1
            }
            Headline {
                id: line

                visible: !pack.small && !pack.big
                width: parent.width
                text: pack.face.heading
                font.pixelSize: Theme.size.button
                horizontalAlignment: Text.AlignHCenter
            }
        }
        Column {
            id: words

            readonly property bool aboveExtras: pack.hasExtras && !pack.small
            readonly property real restY: (aboveExtras ? extras.closedPlace.y - Theme.space.tile : pack.wordsEnd) - height

            x: Theme.space.inner
            y: restY + (aboveExtras ? extras.y - extras.closedPlace.y : 0)
            width: pack.width - 2 * x

            FormerLabel {
                visible: text !== ""
                anchors.horizontalCenter: parent.horizontalCenter
                text: pack.face.wasAmount
                color: Ink.quiet
                font.pixelSize: Theme.size.tile
            }
            Caption {
                width: parent.width
                height: size * 1.15
                text: pack.face.amount
                color: Ink.value
                size: pack.small ? Theme.size.amount : Theme.size.big
            }
            Caption {
                visible: !(pack.small && pack.showsFormerPrice)
                width: parent.width
                height: 24
                text: pack.small && pack.face.heading ? pack.face.title + " · " + pack.face.heading : pack.face.title
                color: Ink.soft
                family: Theme.font.text
                size: pack.small ? Theme.size.small : Theme.size.text
            }
        }
        IconButton {
            visible: pack.face.infoScene !== "" && !extras.open
            x: 12
            y: pack.small ? 18 : art.y + 4
            width: Theme.measure.touch
            glyph: "info"
            name: Tr.text("shop.highroller_info")
            onClicked: ScenesManager.showPopupScene(pack.face.infoScene)
        }
    }
    CardSecondaries {
        id: extras

        visible: pack.hasExtras
        face: pack.face
        goods: pack.goods
        closedPlace: pack.small ? Qt.rect(pack.width - 58, 26, 48, 66) : Qt.rect(20, pack.wordsEnd - 56, pack.width - 40, 56)
        openPlace: {
            const tall = pack.small ? pack.wordsEnd - 26 : Math.min(listHeight, pack.wordsEnd - words.height - 36);
            return Qt.rect(10, pack.small ? 22 : pack.wordsEnd - tall, pack.width - 20, tall);
        }
    }
    Glow {
        visible: pack.face.multiplier !== ""
        anchors.centerIn: buy
        width: buy.width * 1.4
        height: buy.height * 2.4
        color: Theme.color.glowValue
    }
    DiscountBuyButton {
        id: buy

        x: pack.buttonPlace.x
        y: pack.buttonPlace.y
        width: pack.buttonPlace.width
        height: pack.buttonPlace.height
        tier: pack.face.tier
        wasTier: pack.face.wasTier
        gain: pack.face.discount
        lift: pack.small ? 5 : 15 // in the middle between the plate and the button
        itemSlug: pack.face.itemSlug
        cartId: pack.face.cartId
        subscriptionId: pack.face.subscriptionId
        showSummary: true // for a subscription that is its thank-you
        showsPrice: !pack.asksForOffer
        buysOnClick: !pack.asksForOffer
        disabled: !pack.asksForOffer && pack.face.tier <= 0 && pack.face.subscriptionId === ""
        text: pack.asksForOffer ? Tr.text("shop.see_offer") : priceText
        name: pack.goods + ", " + text
        onClicked: if (pack.asksForOffer) Shop.triggerOffer(pack.face.itemSlug)

        Glint { visible: !buy.disabled; number: pack.number }
    }
}
