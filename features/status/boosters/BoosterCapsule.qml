import QtQuick
import Casino.Boosters
import Casino.Ui

/// A booster under glass, with a line on its foot. It only shows what it is told.
Item {
    id: capsule

    property string type
    property string multiplier
    property bool owned: true
    property bool active: false
    property string line
    property color lineColor: active ? colors.active : owned ? colors.owned : colors.missing
    /// A word that takes turns with the line.
    property string otherLine

    readonly property var colors: AssetManager.palette("boosters")

    /// The picture dips and springs back, and the glass fills from below.
    function charge() {
        charging.restart();
    }
    /// Sparks fall into the foot.
    function pour() {
        pouring.restart();
    }

    implicitWidth: 148
    implicitHeight: 180

    Glow {
        visible: capsule.active
        x: -51
        y: -36
        width: 250
        height: 250
        color: Theme.color.glowValue
        opacity: 0.7
    }
    SkinableImage {
        address: capsule.active ? "boosterinventoryv2/Images/v3/item-bg-active"
            : capsule.owned ? "boosterinventoryv2/Images/v3/item-bg"
            : "boosters/empty capsule"
    }
    SkinableImage { id: flood; x: 14; y: 20; address: "boosters/charge"; opacity: 0; transform: Scale { id: level; origin.y: 120 } }
    SkinableImage {
        id: picture
        x: 32
        y: 26
        width: 84
        height: 84
        address: capsule.type ? Boosters.iconAddress(capsule.type) : ""
        opacity: capsule.owned ? 1 : 0.5
    }
    Lettering {
        x: 130 - width
        y: 114 - height / 2
        width: Math.min(implicitWidth, 96)
        text: "x" + capsule.multiplier
        look: capsule.active ? "gold" : "moon"
        size: 46
        opacity: capsule.owned ? 1 : 0.8
    }
    SkinableImage {
        id: sparks
        visible: capsule.active
        address: "boosters/sparks"

        SequentialAnimation {
            running: sparks.visible
            loops: Animation.Infinite

            ParallelAnimation {
                YAnimator { target: sparks; from: 10; to: -8; duration: 700 }
                OpacityAnimator { target: sparks; from: 0; to: 1; duration: 700 }
            }
            ParallelAnimation {
                YAnimator { target: sparks; from: -8; to: -36; duration: 1100 }
                OpacityAnimator { target: sparks; from: 1; to: 0; duration: 1100 }
            }
        }
    }
    SkinableImage { id: shower; address: "boosters/sparks"; opacity: 0; transformOrigin: Item.Bottom }
    Plate {
        id: foot

        property real other: 0

        look: "pill"
        x: 14
        y: 144
        width: 120
        height: 26

        Caption {
            x: 6
            width: 108
            height: 26
            text: capsule.line
            color: capsule.lineColor
            size: Theme.size.text
            opacity: 1 - foot.other
        }
        Caption {
            x: 6
            width: 108
            height: 26
            text: capsule.otherLine
            color: Ink.value
            size: Theme.size.text
            opacity: foot.other
        }
        SequentialAnimation {
            running: capsule.otherLine !== "" && capsule.visible
            loops: Animation.Infinite
            onStopped: foot.other = 0

            PauseAnimation { duration: 1200 }
            NumberAnimation { target: foot; property: "other"; to: 1; duration: Theme.motion.hide }
            PauseAnimation { duration: 1200 }
            NumberAnimation { target: foot; property: "other"; to: 0; duration: Theme.motion.hide }
        }
    }

    ParallelAnimation {
        id: charging

        NumberAnimation {
            target: picture
            property: "scale"
            from: 0.85
            to: 1
            duration: 1000
            easing { type: Easing.InOutBack; overshoot: 6 }
        }
        NumberAnimation { target: level; property: "yScale"; from: 0; to: 1; duration: 500; easing.type: Easing.OutQuad }
        NumberAnimation { target: flood; property: "opacity"; from: 1; to: 0; duration: 1000; easing.type: Easing.InCubic }
    }
    SequentialAnimation {
        id: pouring
        loops: 3

        ParallelAnimation {
            NumberAnimation { target: shower; property: "y"; from: -70; to: -10; duration: 240 }
            NumberAnimation { target: shower; property: "scale"; from: 1.2; to: 0.3; duration: 240; easing.type: Easing.InQuad }
            NumberAnimation { target: shower; property: "opacity"; from: 1; to: 0; duration: 240; easing.type: Easing.InQuint }
        }
        NumberAnimation { target: foot; property: "scale"; from: 1.15; to: 1; duration: Theme.motion.press }
    }
}
