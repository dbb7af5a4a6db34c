import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// A house with its door. It stands on the bottom of its item, and opens before the player's eyes.
Item {
    id: house

    property bonusDoor door
    /// In the middle of the street: only there the door stands ajar and shines.
    property bool inFront: false
    property bool plain: false
    readonly property bool bought: door.status === BonusCalendar.Purchased
    readonly property bool open: door.status === BonusCalendar.Open
    readonly property bool awake: bought || open
    readonly property string look: awake ? `day${door.day % 4 + 1}-active` : "inactive"
    /// How closed its leaves are.
    property real closed: bought ? 0.2 : open ? 0.7 : 0.992
    property bool settled: false
    readonly property var prize: bought ? RewardHelper.of(door.reward)[0] : undefined

    width: 520
    height: 508
    transformOrigin: Item.Bottom

    Component.onCompleted: settled = true
    onBoughtChanged: if (bought && settled && !plain) opening.restart()

    Behavior on closed {
        enabled: house.settled
        SequentialAnimation {
            PauseAnimation { duration: 420 }
            NumberAnimation { duration: 800; easing.type: Easing.OutBack }
        }
    }
    SkinableImage { y: -30; address: BonusLook.picture("images/houses/house-" + house.look) }
    RewardPicture {
        visible: house.bought
        enabled: false // a tap is the door's
        x: 190
        y: 286
        width: 140
        height: 140
        reward: house.prize
        counted: true
    }
    SkinableImage {
        x: 152
        y: 196
        address: BonusLook.picture("images/houses/leaf-" + house.look)
        transform: Scale { xScale: house.closed }
    }
    SkinableImage {
        x: 260
        y: 196
        mirror: true
        address: BonusLook.picture("images/houses/leaf-" + house.look)
        transform: Scale { origin.x: 108; xScale: house.closed }
    }
    SkinableImage {
        id: light
        y: 40
        address: "dailybonuscalendar/light"
        opacity: house.open && house.inFront ? 0.9 : 0
        visible: opacity > 0

        Behavior on opacity { NumberAnimation { duration: 300 } }
    }
    SpilledChips {
        model: house.open && house.inFront ? [[240, 308, 40, -20], [254, 372, 50, 14], [226, 432, 56, -28]] : []
    }
    SkinableImage { x: 194; y: 58; address: house.open ? "dailybonuscalendar/number open" : "dailybonuscalendar/number" }
    Caption {
        x: 204
        y: 78
        width: 112
        height: 92
        text: house.door.number
        size: 66
        gradient: house.open ? ["#FFF9DA", "#FFDD62", "#F08A12"] : ["#FFFFFF", "#FFFFFF", "#B9A8FF"]
    }
    Plate {
        look: "disc"
        visible: !house.awake
        x: 220
        y: 304
        width: 80
        height: 80

        SkinableImage { anchors.centerIn: parent; width: 54; height: 54; address: "icons/lock" }
    }
    Tick { visible: house.bought && !house.plain; x: 296; y: 146; width: 58; height: 58 }
    Badge {
        visible: text !== ""
        text: house.door.badge
        kind: Badge.Best
        size: 34
        x: house.bought ? 150 : 306
        y: 136
        rotation: house.bought ? -10 : 10
    }
    CurrencyTag {
        visible: !house.plain && text !== "" && text !== "0"
        anchors.horizontalCenter: parent.horizontalCenter
        y: house.bought || !house.inFront ? 432 : 458
        size: 32
        icon: house.bought ? "" : BonusLook.picture("images/currency/currency_icon")
        text: house.bought ? house.prize?.amountPlain ?? "" : house.door.price
    }

    SequentialAnimation {
        id: opening
        ScriptAction { script: BonusSounds.play("openDay") }
        SequentialAnimation {
            loops: 3
            RotationAnimator { target: house; to: 1.4; duration: 60 }
            RotationAnimator { target: house; to: -1.4; duration: 90 }
        }
        RotationAnimator { target: house; to: 0; duration: 60 }
        ParallelAnimation {
            NumberAnimation { target: light; property: "opacity"; to: 1; duration: 300 }
            ScaleAnimator { target: light; from: 0.7; to: 1.25; duration: 1100; easing.type: Easing.OutCubic }
        }
        NumberAnimation { target: light; property: "opacity"; to: 0; duration: 500 }
    }
}
