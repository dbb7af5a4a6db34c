pragma ComponentBehavior: Bound

import QtQuick
import Casino.Digger
import Casino.Racing
import Casino.Ui

/// The field of 4 by 7 places, with all that happens on it.
Item {
    id: map

    required property DigSounds jukebox
    readonly property var palette: AssetManager.palette("dinodigger")
    readonly property int stage: Math.max(1, Math.min(3, Digger.stage))

    function placeX(tile: int): real {
        return tile % 4 * 78;
    }
    function placeY(tile: int): real {
        return Math.floor(tile / 4) * 67;
    }

    width: 312
    height: 469
    onVisibleChanged: menu.tile = -1

    Connections {
        target: Digger
        enabled: map.visible
        function onOwnDigBegan(tile) {
            map.jukebox.playOneOf("shovel", 4);
            own.dig(tile);
        }
        function onUncovered(tile, empty) {
            map.jukebox.playOneOf(empty ? "empty_field" : "item_razo_field", 2);
            puffs.next = (puffs.next + 1) % puffs.count;
            (puffs.itemAt(puffs.next) as DigPuff).rise(tile);
        }
        function onPrizeFound(tile, reward) {
            prizes.next = (prizes.next + 1) % prizes.count;
            (prizes.itemAt(prizes.next) as DigPrize).pop(tile, reward);
        }
        function onSkeletonWhole(shape) {
            places.gleaming = shape;
            gleam.restart();
        }
        function onStageBegan() {
            menu.tile = -1;
            places.gleaming = "";
            banner.restart();
        }
    }

    RecordModel { id: spots; records: Digger.tiles }
    Repeater {
        id: places

        property string gleaming
        property real gleam: 0

        model: spots

        DigPlace {
            required property digSpot record
            required property int index
            readonly property bool hidden: record.hidden

            // Somebody else may be faster.
            onHiddenChanged: if (!hidden && menu.tile === index) menu.tile = -1
            x: map.placeX(index)
            y: map.placeY(index)
            tile: record
            stage: map.stage
            gleam: record.shape !== "" && record.shape === places.gleaming ? places.gleam : 0
            chosen: menu.tile === index
            onTapped: {
                if (own.running || !record.hidden || (menu.tile === index && menu.opening))
                    return;
                if (menu.tile !== index)
                    map.jukebox.playTrack("move_to_field");
                menu.tile = menu.tile === index ? -1 : index;
            }
        }
    }
    SequentialAnimation {
        id: gleam
        loops: 2
        NumberAnimation { target: places; property: "gleam"; to: 1; duration: 350; easing.type: Easing.OutQuad }
        NumberAnimation { target: places; property: "gleam"; to: 0; duration: 650; easing.type: Easing.InQuad }
    }
    // Bones that a scan has shown pulse until somebody digs them up.
    Item {
        id: ghosts
        Repeater {
            model: spots

            SkinableImage {
                required property digSpot record
                required property int index

                x: map.placeX(index)
                y: map.placeY(index)
                width: 78
                height: 67
                visible: record.ghost !== ""
                address: Digger.pictureOf(record.ghost)
                shape: map.palette.ghost
            }
        }
        SequentialAnimation {
            running: map.visible && Digger.haunted
            loops: Animation.Infinite
            OpacityAnimator { target: ghosts; from: 0.15; to: 0.85; duration: 1000; easing.type: Easing.InOutQuad }
            OpacityAnimator { target: ghosts; from: 0.85; to: 0.15; duration: 1000; easing.type: Easing.InOutQuad }
        }
    }
    Item {
        anchors.fill: parent
        clip: true
        Repeater {
            model: spots

            DigScan {
                required property digSpot record
                required property int index

                x: map.placeX(index)
                y: map.placeY(index)
                marked: record.scanned
            }
        }
    }
    Repeater {
        model: RecordModel { records: Digger.rivals; key: "userId" }

        Item {
            id: rival

            required property digRival record

            x: map.placeX(record.tile)
            y: map.placeY(record.tile)
            width: 78
            height: 67

            SkinableImage { anchors.fill: parent; address: "dinodigger/heap" }
            RaceDriver { x: 13; y: 7; width: 44; userId: rival.record.userId }
        }
    }
    DigProgress { id: own; field: map }
    Repeater {
        id: puffs
        property int next: 0
        model: 4
        DigPuff { field: map }
    }
    Repeater {
        id: prizes
        property int next: 0
        model: 3
        DigPrize { field: map }
    }
    DigMenu { id: menu; field: map }

    TimeLeft {
        visible: Digger.closing.getTime() > 0
        anchors.horizontalCenter: parent.horizontalCenter
        y: -21
        size: Theme.size.text
        urgent: true
        text: closing.text
        Countdown { id: closing; until: Digger.closing }
    }
    Plate {
        id: sign
        look: "toast"
        opacity: 0
        anchors.centerIn: parent
        width: 300
        height: 150

        SkinableImage { x: 95; y: -54; width: 110; height: 110; address: "dinodigger/tile" }
        Headline {
            x: 16
            y: 44
            width: 268
            height: 100
            font.pixelSize: Theme.size.big
            text: Tr.text("dinodigger.new_stage", {stage: Digger.stageText})
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
    }
    SequentialAnimation {
        id: banner
        OpacityAnimator { target: sign; to: 1; duration: 300 }
        PauseAnimation { duration: 2000 }
        OpacityAnimator { target: sign; to: 0; duration: 300 }
    }
}
