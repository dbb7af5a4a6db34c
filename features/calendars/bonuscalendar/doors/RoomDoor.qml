import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// A gate of the temple, standing on the bottom of its item. Behind its doors lies a treasure; a beetle seals what waits.
Item {
    id: room

    property bonusDoor door
    /// In the middle of the street: only there the doors stand ajar.
    property bool inFront: false
    readonly property bool bought: door.status === BonusCalendar.Purchased
    readonly property bool open: door.status === BonusCalendar.Open
    readonly property bool awake: bought || open
    readonly property int kind: door.day % 3 + 1
    readonly property string images: "dailybonuscalendaregypt/images/calendar/"
    /// How far each door has slid away, in units.
    property real apart: bought || entered ? 88 : open ? inFront ? 52 : 12 : 0
    property bool entered: false
    /// How much higher its price hangs.
    property real raised: 0
    property bool treasureOpen: bought
    readonly property alias fountain: chips
    readonly property var prize: bought ? RewardHelper.of(door.reward)[0] : undefined

    /// The doors slide away, the treasure is still closed.
    function unseal() {
        entered = true;
    }

    function showTreasure() {
        treasureOpen = true;
    }

    width: 460
    height: 502
    transformOrigin: Item.Bottom

    Behavior on apart { NumberAnimation { duration: room.entered ? 1400 : 300; easing.type: Easing.InOutQuad } }

    Item {
        x: 124
        y: 188
        width: 212
        height: 279
        clip: true

        SkinableImage { x: -84; y: -32; width: 380; height: 319; address: room.apart > 0 ? `${room.images}parallax/room-${room.kind}` : "" }
        Beams { visible: room.open && !room.entered; x: -144; y: -80; width: 500; height: 500; color: "#FFF8D0" }
        Glow { visible: room.open && !room.entered; x: -74; y: -90; width: 360; height: 460; color: "#FFF6C8" }
        SkinableImage {
            x: 21
            y: 122
            width: 170
            height: 156
            address: room.entered ? `${room.images}treasure-${room.kind % 2 + 1}_${room.treasureOpen ? "open" : "closed"}` : ""
        }
        RewardPicture {
            visible: room.bought && !room.entered
            enabled: false // a tap is the door's
            x: 21
            y: 84
            width: 170
            height: 170
            reward: room.prize
            counted: true
        }
        SkinableImage { x: -room.apart; address: room.images + (room.awake ? "leaf awake" : "leaf waiting") }
        SkinableImage { x: 106 + room.apart; mirror: true; address: room.images + (room.awake ? "leaf awake" : "leaf waiting") }
        SpilledChips {
            model: room.open && room.inFront && !room.entered
                ? [[82, 36, 38, -20], [113, 87, 45, 14], [74, 136, 49, -10], [123, 184, 40, 24], [91, 226, 34, 0]]
                : []
        }
    }
    SkinableImage { x: -30; y: -10; address: room.images + (room.awake ? "gate awake" : "gate waiting") }
    SkinableImage {
        x: 170
        y: 24
        width: 120
        height: 124
        address: room.awake ? "dailybonuscalendar/number open" : "dailybonuscalendar/number"
    }
    Caption {
        x: 180
        y: 43
        width: 100
        height: 82
        text: room.door.number
        size: 60
        gradient: room.awake ? ["#FFF9DA", "#FFDD62", "#F08A12"] : ["#FFFFFF", "#FFFFFF", "#B9A8FF"]
    }
    Tick { visible: room.bought; x: 272; y: 76; width: 58; height: 58 }
    Badge {
        visible: text !== ""
        text: room.door.badge
        kind: Badge.Best
        size: 34
        x: room.bought ? 120 : 276
        y: 56
        rotation: room.bought ? -10 : 10
    }
    SkinableImage {
        visible: !room.awake
        x: 168
        y: 226
        width: 124
        height: 141
        address: room.images + "seal"

        SkinableImage { x: 28; y: 48; width: 68; height: 68; address: "icons/lock" }
    }
    CurrencyTag {
        visible: text !== "" && text !== "0" && !(room.entered && !room.bought)
        anchors.horizontalCenter: parent.horizontalCenter
        y: 452 - room.raised
        size: 32
        icon: room.bought ? "" : BonusLook.picture("images/currency/currency_icon")
        text: room.bought ? room.prize?.amountPlain ?? "" : room.door.price
    }
    ParticleFlight {
        id: chips
        anchors.fill: parent
        mode: ParticleFlight.Fountain
        points: [Qt.point(230, 400)]
        reach: Qt.size(240, 200)
        pictures: ["icons/chips", "icons/star", "icons/gem"]
        spawnCount: 34
        interval: 28
        size: 24
    }
}
