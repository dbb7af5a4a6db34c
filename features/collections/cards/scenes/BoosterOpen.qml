pragma ComponentBehavior: Bound

import QtQuick
import Casino.Cards
import Casino.Ui

/// A pack: the player cuts it open with a swipe, and its cards come out.
CardTable {
    id: scene

    readonly property boosterPackData pack: Symbols.packIn(parameter.booster)
    property bool sealed: pack.isSealed
    readonly property bool ready: Symbols.unpacking.state === Loading.Ready
    readonly property bool inFan: cards.length < 11
    /// A tablet has less room beside them, and more below.
    readonly property real room: Math.min(1168, width - 2 * Theme.space.edge)
    readonly property int rows: Math.ceil(cards.length / 2) * 146 <= room ? 2 : 3
    readonly property int columns: Math.ceil(cards.length / rows)
    readonly property real cell: rows === 2 ? 146 : Math.min(116, Math.max(96, Math.floor(room / columns)))

    needs: ["booster"]
    // The cards lie ready before the pack is cut.
    cards: Symbols.inRevealOrder(pack.cards)
    backdrop: "symbols/unboxing/stage"
    title: sealed ? "" : Tr.text("symbols.pack_title")
    pileShown: !sealed
    onCollectWanted: Symbols.collectPack(pack.id)
    Component.onCompleted: {
        if (pack.isSealed)
            Symbols.openPack(pack.id);
        else
            start.start();
    }

    Timer { id: start; interval: 300; onTriggered: scene.deal() }
    Connections {
        target: Symbols.unpacking
        function onStateChanged() {
            scene.refused = Symbols.unpacking.state === Loading.Failed;
            if (scene.ready)
                scene.cards = Symbols.inRevealOrder(Symbols.status.boosterPackCurrent.cards);
        }
    }

    CardFan {
        id: fan
        x: (parent.width - width) / 2
        y: 110
        width: 1180
        step: Math.min(170, 1040 / Math.max(1, scene.cards.length - 1))
        drop: 50
        turn: 10
        model: RecordModel { records: scene.inFan ? scene.cards : [] }
        delegate: TableCard { table: scene; width: 176; height: 240 }
    }
    Flickable {
        x: (parent.width - width) / 2
        y: scene.width < 1168 ? 24 : -4
        width: Math.min(parent.width, contentWidth)
        height: 500
        contentWidth: scene.columns * scene.cell
        flickableDirection: Flickable.HorizontalFlick
        boundsBehavior: Flickable.StopAtBounds
        interactive: contentWidth > width

        Repeater {
            model: RecordModel { records: scene.inFan ? [] : scene.cards }

            TableCard {
                table: scene
                width: scene.cell - 10
                height: width * 240 / 176
                x: (index % scene.columns) * scene.cell + 5
                y: Math.floor(index / scene.columns) * (height + 12)
            }
        }
    }
    Item {
        id: unboxing
        x: (parent.width - width) / 2
        y: -92
        width: 1280
        height: 720
        opacity: scene.pack.isSealed ? 1 : 0
        visible: opacity > 0

        PackCutter {
            id: cutter
            x: -200
            width: parent.width + 400
            height: parent.height
            enabled: scene.ready
            pack: Qt.rect(840 - 165, 110, 330, 460)
            name: Tr.text("symbols.open_pack")
            sound: "sounds/sfx/rip"
            onOpened: {
                away.start();
                start.start();
            }

            PackView { width: 330; theme: scene.pack.bookTheme; slug: scene.pack.bookSlug }
        }
        // Where to cut.
        SkinableImage { id: line; x: 640 - 210; y: 155; address: "symbols/cut"; visible: scene.ready && !cutter.open; opacity: 0.9 }
        SkinableImage {
            id: scissors

            property real sway

            x: 372 + sway
            y: 129
            width: 62
            height: 62
            rotation: 90
            address: "symbols/scissors"
            visible: line.visible

            // The swipe may begin on it.
            MouseArea {
                anchors.fill: parent
                Accessible.role: Accessible.Button
                Accessible.name: Tr.text("symbols.cut_here")
                Accessible.onPressAction: cutter.cutOpen()
                onPressed: mouse => mouse.accepted = false
            }

            SequentialAnimation on sway {
                running: line.visible && !cutter.swiping
                loops: Animation.Infinite
                NumberAnimation { to: 28; duration: 700; easing.type: Easing.InOutSine }
                NumberAnimation { to: 0; duration: 700; easing.type: Easing.InOutSine }
            }
        }
        Plate {
            visible: line.visible
            look: "pill plain"
            x: 640 - width / 2
            y: 600
            width: swipe.width + 48
            height: 48

            Headline { id: swipe; anchors.centerIn: parent; text: Tr.text("symbols.swipe_to_open"); color: Ink.main }
        }
        LoadingView {
            x: 340
            y: 180
            width: 600
            height: 320
            loading: Symbols.unpacking
            rows: false
            overArt: true
            visible: scene.sealed && !scene.ready
        }

        SequentialAnimation {
            id: away
            NumberAnimation { target: unboxing; property: "opacity"; to: 0; duration: 700 }
            PropertyAction { target: scene; property: "sealed"; value: false }
        }
    }
}
