pragma ComponentBehavior: Bound

import QtQuick
import Casino.Offers
import Casino.ShopCommon
import Casino.Ui

/// One grand picture and its price, or a card for each of several prices.
OfferStage {
    id: scene

    readonly property bool single: offer.points.length < 2
    readonly property offerPoint first: offer.first
    property int arrived: 0

    look: NativeOffers.templateOf(bundle.contents)
    tall: !single
    waiting: !bundle.ready || !scene.LoadGate.isOpen
    onWaitingChanged: if (!waiting) entry.start()

    DlcBundle {
        id: bundle

        address: scene.offer.bundle
        onChanged: {
            if (failed || (ready && !NativeOffers.fits(scene.offer, NativeOffers.templateOf(contents))))
                scene.closeScene();
        }
    }
    Glow { x: 190; y: -20; width: 900; height: 640; color: scene.look.light }
    Item {
        id: hero

        visible: scene.single
        x: 260
        y: 112
        width: 760
        height: 420
        scale: 0

        // Read at once: beside the main thread, the bundle could be given back before its file is open.
        Image {
            anchors.fill: parent
            visible: scene.first.pack === ""
            source: scene.look.hero
            fillMode: Image.PreserveAspectFit
            mipmap: true
        }
        SkinableImage {
            id: pack

            visible: scene.first.pack !== ""
            anchors.centerIn: parent
            width: 300
            height: 340
            address: visible ? "nativeoffers/pack " + scene.first.pack : ""
        }
        IconButton {
            visible: pack.visible
            x: 540
            y: 60
            glyph: "help"
            name: Tr.text("native_offer.pack_details")
            onClicked: NativeOffers.showStickerPack(scene.first)
        }
    }
    Lettering {
        id: headline

        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.min(implicitWidth, scene.single ? 860 : 720)
        text: Theme.buttonText(scene.look.headline)
        size: Theme.size.hero - (scene.single ? 8 : 28)
        arc: 0.12
        opacity: 0
    }
    Repeater {
        model: scene.single ? scene.offer.points : []

        PricePoint { x: 640 - width / 2; y: 404; phase: scene.arrived }
    }
    Row {
        id: deals

        readonly property int best: scene.offer.points.length - 1 // the largest stands last

        anchors.horizontalCenter: parent.horizontalCenter
        y: (scene.offer.total > 0 ? 448 : 420) - height / 2
        height: 496
        spacing: 28
        scale: Math.min(1, 1200 / width)

        Repeater {
            model: scene.single ? [] : scene.offer.points

            OfferDeal {
                required property int index

                y: (deals.height - height) / 2
                best: index === deals.best
                art: scene.look
                known: scene.offer.total
                phase: scene.arrived
            }
        }
    }
    Column {
        x: 1004
        y: 196
        visible: scene.single && !many.visible
        spacing: 14

        Repeater {
            id: extras

            model: scene.single && !many.visible ? scene.first.goods : []

            OfferExtra {
                required property int index

                height: Math.min(104, (340 - 14 * (extras.count - 1)) / extras.count)
                delay: 400 + 150 * index
                running: scene.arrived > 0
            }
        }
    }
    GoodsGrid {
        id: many

        visible: scene.single && scene.first.goods.length > 4
        x: 992
        y: 168
        width: 268
        height: 408
        goods: visible ? scene.first.goods : []
        columns: goods.length > 6 ? 2 : 1
        largest: width
        cellHeight: Math.max(52, Math.min(74, (height + gap) / rows - gap))
        opacity: scene.arrived > 0 ? 1 : 0

        Behavior on opacity { NumberAnimation { duration: 500 } }
    }
    BonusPanel {
        id: bonus

        x: 32
        y: -360
        visible: scene.single && scene.offer.total > 0
        total: scene.offer.total
        bonuses: scene.offer.bonuses
    }
    BonusLine {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 122
        visible: !scene.single && scene.offer.total > 0
        total: scene.offer.total
        bonuses: scene.offer.bonuses
        atMost: Array.from(scene.offer.points).some(point => point.data.multipliers.total < scene.offer.total)
        opacity: scene.arrived > 0 ? 1 : 0

        Behavior on opacity { NumberAnimation { duration: 500 } }
    }
    Plate {
        look: "pill"
        visible: scene.offer.worldCup !== "" && scene.look.worldCup && scene.arrived > 0
        x: 32
        y: scene.single ? 556 : 68
        width: 244
        height: 44

        Label {
            anchors.centerIn: parent
            width: Math.min(implicitWidth, parent.width - 24)
            text: Tr.text("native_offer.world_cup", {amount: scene.offer.worldCup})
        }
    }

    SequentialAnimation {
        id: entry

        PauseAnimation { duration: 250 }
        ScriptAction { script: { scene.arrived = 1; Sounds.playOneShot("nativeoffers/whoosh"); } }
        ParallelAnimation {
            NumberAnimation {
                target: headline
                property: "y"
                from: -150
                to: scene.single ? 36 : 24
                duration: 1000
                easing.type: Easing.OutElastic
            }
            NumberAnimation { target: headline; property: "opacity"; to: 1; duration: 500 }
            SequentialAnimation {
                NumberAnimation { target: hero; property: "scale"; to: 1; duration: 500; easing.type: Easing.OutBack }
                NumberAnimation { target: bonus; property: "y"; to: 196; duration: bonus.visible ? 500 : 0; easing.type: Easing.OutBack }
                ScriptAction { script: { scene.arrived = 2; if (bonus.visible) Sounds.playOneShot("nativeoffers/thump"); } }
            }
        }
    }
}
