import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// A treasure room behind two stone doors, sealed by a beetle.
Item {
    id: room

    property bonusDoor door
    property bool bought: door.status === BonusCalendar.Purchased
    readonly property bool open: door.status === BonusCalendar.Open
    readonly property int kind: door.day % 3 + 1
    readonly property string images: "dailybonuscalendaregypt/images/calendar/"
    /// How far the doors stand apart, in units.
    property real apart: bought ? 250 : 0
    property bool treasureOpen: bought
    readonly property alias fountain: chips
    readonly property var prize: bought ? RewardHelper.of(door.reward)[0] : undefined

    /// The doors slide away, the treasure is still closed.
    function unseal() {
        unsealing.restart();
    }

    function showTreasure() {
        treasureOpen = true;
    }

    width: 760
    height: 720

    Item {
        x: 100
        y: 178
        width: 560
        height: 436
        clip: true

        SkinableImage {
            visible: room.apart > 0
            y: -17
            width: 560
            height: 470
            address: visible ? room.images + "parallax/room-" + room.kind : ""
        }
        SkinableImage {
            id: treasure
            visible: room.apart > 0
            x: 160
            y: 196
            address: visible ? `${room.images}treasure-${room.kind % 2 + 1}_${room.treasureOpen ? "open" : "closed"}` : ""
        }
        RewardPicture {
            visible: room.bought && room.treasureOpen
            x: 205
            y: 110
            width: 150
            height: 150
            reward: room.prize
        }
        SkinableImage { x: -room.apart; address: room.images + "door" }
        SkinableImage { x: 278 + room.apart; mirror: true; address: room.images + "door" }
        Glow {
            visible: room.open && room.apart === 0
            anchors.centerIn: parent
            width: 420
            height: 420
            color: "#FFD88C"
            opacity: 0.55
        }
        Rectangle {
            anchors.fill: parent
            color: "#0C0418"
            opacity: room.open || room.apart > 0 ? 0 : 0.45
        }
    }
    SkinableImage { address: room.images + "wall" }
    Item {
        id: seal
        x: 305
        y: 300
        width: 150
        height: 170
        visible: room.apart === 0
        opacity: room.open ? 1 : 0.75

        SkinableImage { id: left; x: -54; y: 30; mirror: true; address: room.images + "wing"; transformOrigin: Item.Right }
        SkinableImage { id: right; x: 84; y: 30; address: room.images + "wing"; transformOrigin: Item.Left }
        SkinableImage { address: room.images + "seal"; grey: !room.open }
    }
    SkinableImage { x: 314; y: 60; address: room.open ? "dailybonuscalendar/number open" : "dailybonuscalendar/number" }
    Caption {
        x: 324
        y: 80
        width: 112
        height: 92
        text: room.door.number
        size: 66
        gradient: room.open ? ["#FFF9DA", "#FFDD62", "#F08A12"] : ["#FFFFFF", "#FFFFFF", "#B9A8FF"]
    }
    Badge { visible: text !== ""; text: room.door.badge; kind: Badge.Best; size: 34; x: 426; y: 92; rotation: 10 }
    SkinableImage { visible: !room.bought && !room.open; x: 350; y: 480; width: 60; height: 60; address: "icons/lock" }
    CurrencyTag {
        visible: text !== "" && text !== "0" && !(room.apart > 0 && !room.bought)
        anchors.horizontalCenter: parent.horizontalCenter
        y: 556
        size: 32
        icon: room.bought ? "" : BonusLook.picture("images/currency/currency_icon")
        text: room.bought ? room.prize?.amountShort ?? "" : room.door.price
    }
    ParticleFlight {
        id: chips
        anchors.fill: parent
        mode: ParticleFlight.Fountain
        points: [Qt.point(380, 470)]
        reach: Qt.size(420, 300)
        pictures: ["icons/chips", "icons/star", "icons/gem"]
        spawnCount: 34
        interval: 28
        size: 34
    }

    SequentialAnimation {
        id: unsealing
        ParallelAnimation {
            RotationAnimator { target: left; to: 38; duration: 700; easing.type: Easing.OutBack }
            RotationAnimator { target: right; to: -38; duration: 700; easing.type: Easing.OutBack }
            ScaleAnimator { target: seal; to: 1.2; duration: 900; easing.type: Easing.OutBack }
        }
        PauseAnimation { duration: 100 }
        OpacityAnimator { target: seal; to: 0; duration: 200 }
        NumberAnimation { target: room; property: "apart"; to: 250; duration: 900; easing.type: Easing.InQuad }
    }
}
