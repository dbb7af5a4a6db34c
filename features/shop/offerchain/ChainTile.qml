pragma ComponentBehavior: Bound

import QtQuick
import Casino.OfferChain
import Casino.ShopCommon
import Casino.Ui

/// A step on its ground. The open one is large and can be taken; the others are dark, and locked.
Plate {
    id: tile

    required property offerChainTile record
    required property int index
    property offerChainData chain
    property var places: []
    /// Of the steps that aren't open, as a share of the open one.
    property real share: 0.684
    property bool collected: false
    readonly property bool open: index === 0 && !record.locked
    readonly property var goods: RewardHelper.of(record.goods)
    readonly property point place: places[Math.max(0, Math.min(index, places.length - 1))] ?? Qt.point(0, 0)
    readonly property alias pointsPicture: points

    function collect() {
        collected = true;
        taking.start();
    }

    look: "on art"
    width: 228
    height: 338
    x: place.x - width / 2
    y: place.y - height + 4
    z: index === 0 ? 1 : 0
    scale: index === 0 ? 1 : share
    transformOrigin: Item.Bottom

    // All steps ripple forward, the later ones a moment later.
    Behavior on x {
        SequentialAnimation {
            PauseAnimation { duration: 150 * Math.max(0, tile.index) }
            NumberAnimation { duration: 700; easing.type: Easing.OutBounce }
        }
    }
    Behavior on y {
        SequentialAnimation {
            PauseAnimation { duration: 150 * Math.max(0, tile.index) }
            NumberAnimation { duration: 700; easing.type: Easing.OutBounce }
        }
    }
    Behavior on scale { NumberAnimation { duration: 500; easing.type: Easing.OutBack } }

    // Whatever its proportions are, it ends with the step.
    RemoteImage {
        id: ground
        width: tile.width
        transform: Scale { yScale: tile.height / Math.max(1, ground.height) }
        url: tile.chain.folder ? `${tile.chain.folder}card_${tile.chain.small ? "small" : "big"}_c${tile.record.order % 2 ? 1 : 2}.png` : ""
    }
    Rectangle {
        id: darkener

        anchors.fill: parent
        radius: 26
        color: "#6E140A46"
        opacity: tile.open ? 0 : 1
        visible: opacity > 0

        Behavior on opacity { SequentialAnimation { PauseAnimation { duration: 900 } NumberAnimation { duration: 125 } } }
    }
    Item {
        id: rewards

        width: parent.width
        height: parent.height

        RewardPicture {
            anchors.horizontalCenter: parent.horizontalCenter
            y: others.rows > 0 ? 14 : 30
            width: Math.min(142, amount.y - y)
            height: width
            reward: tile.goods[0]
            counted: true
        }
        // A step may bring nothing but points.
        RemoteImage {
            visible: tile.goods.length === 0
            anchors.horizontalCenter: parent.horizontalCenter
            y: 30
            width: 142
            height: width
            url: visible ? points.url : ""
        }
        Amount {
            id: amount

            x: 10
            y: others.rows > 0 ? others.y - height - 2 : 174
            width: parent.width - 2 * x
            visible: text !== ""
            text: tile.goods[0]?.amountText ?? (tile.record.points || "")
            font.pixelSize: others.rows > 2 ? 30 : others.rows > 0 ? 36 : 42
            horizontalAlignment: Text.AlignHCenter
        }
        Label {
            visible: others.rows === 0
            x: 12
            y: 222
            width: parent.width - 2 * x
            text: tile.goods[0]?.countedName ?? ""
            horizontalAlignment: Text.AlignHCenter
        }
        GoodsGrid {
            id: others

            x: 10
            y: 246 - height
            width: parent.width - 2 * x
            height: Math.min(142, implicitHeight)
            goods: tile.goods.slice(1)
            columns: goods.length > 2 ? 2 : 1
            cellHeight: rows < 2 ? 56 : 42
            largest: 208
            named: tile.open && cellHeight >= 50 // too small to be read on the others
            gap: 6
        }
    }
    DefaultButton {
        x: 18
        y: 254
        width: parent.width - 2 * x
        height: 64
        visible: tile.open && tile.record.tier === 0 && !tile.collected
        kind: DefaultButton.Primary
        text: Tr.text("offer-chain.free")
        follows: OfferChain.collecting
        onClicked: OfferChain.collect(tile.chain.chainId, tile.record.order)
    }
    BuyButton {
        x: 18
        y: 254
        width: parent.width - 2 * x
        height: 64
        visible: tile.open && tile.record.tier > 0 && !tile.collected
        tier: tile.record.tier
        itemSlug: tile.record.itemSlug
        cartId: tile.record.cartId
        showSummary: false
    }
    Well {
        x: 18
        y: 254
        width: parent.width - 2 * x
        height: 64
        visible: !tile.open

        SkinableImage {
            id: lock

            x: 14
            anchors.verticalCenter: parent.verticalCenter
            width: 42
            height: 42
            address: "icons/lock"
        }
        Headline {
            x: 62
            width: parent.width - x - 8
            anchors.verticalCenter: parent.verticalCenter
            text: tile.record.tier > 0 ? price.text : Tr.text("offer-chain.free")
            color: tile.record.tier > 0 ? Ink.value : Ink.done
            font.pixelSize: Theme.size.amount

            StorePrice { id: price; tier: tile.record.tier }
        }
    }
    SkinableImage {
        id: springing

        anchors.centerIn: parent
        width: 96
        height: 96
        address: "icons/lock"
        opacity: 0
    }
    Plate {
        look: "pill"
        visible: tile.record.points > 0 && !tile.collected
        x: parent.width - width + 6
        y: -16
        width: 96
        height: 38

        RemoteImage {
            id: points
            x: -8
            y: -8
            width: 50
            height: 50
            url: tile.chain.folder ? tile.chain.folder + "progress-currency.png" : ""
        }
        Headline { x: 44; width: 46; anchors.verticalCenter: parent.verticalCenter; text: tile.record.points }
    }
    Glow {
        visible: tile.open && !tile.collected
        anchors.centerIn: parent
        z: -1
        width: 420
        height: 480
        opacity: 0.7
        color: "#8AF0FF"
    }
    Tick { id: tick; anchors.centerIn: parent; width: 110; height: 110; scale: 0; visible: scale > 0 }

    onOpenChanged: {
        if (open && !collected)
            unlocking.start();
    }
    SequentialAnimation {
        id: unlocking

        PauseAnimation { duration: 500 }
        ScriptAction { script: Sounds.playOneShot("offerchain/lock") }
        PropertyAction { target: springing; property: "opacity"; value: 1 }
        ParallelAnimation {
            SequentialAnimation {
                NumberAnimation { target: springing; property: "rotation"; from: 0; to: -14; duration: 90 }
                NumberAnimation { target: springing; property: "rotation"; to: 12; duration: 90 }
                NumberAnimation { target: springing; property: "rotation"; to: 0; duration: 90 }
            }
            NumberAnimation { target: springing; property: "scale"; from: 1; to: 1.7; duration: 420; easing.type: Easing.InBack }
            SequentialAnimation {
                PauseAnimation { duration: 260 }
                NumberAnimation { target: springing; property: "opacity"; to: 0; duration: 160 }
            }
        }
    }
    SequentialAnimation {
        id: taking

        ScriptAction { script: Sounds.playOneShot("offerchain/take") }
        ParallelAnimation {
            NumberAnimation { target: rewards; property: "y"; to: -200; duration: 1000; easing.type: Easing.InQuad }
            NumberAnimation { target: rewards; property: "opacity"; to: 0; duration: 1000 }
            NumberAnimation { target: tick; property: "scale"; to: 1; duration: 400; easing.type: Easing.OutBack }
        }
        PauseAnimation { duration: 400 }
        NumberAnimation { target: tile; property: "scale"; to: 0; duration: 400; easing.type: Easing.InBack }
    }
}
