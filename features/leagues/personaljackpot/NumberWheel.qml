pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// Two rings that turn against each other: the inner one has the tens, the outer one the units. They meet under the
/// gold pointer. Its origin is the middle.
Item {
    id: numbers

    readonly property bool spinning: inner.spinning || outer.spinning
    readonly property var colors: AssetManager.palette("personaljackpot")
    /// Both rings stand still.
    signal stopped
    signal passed

    function spinTo(number: int) {
        inner.spinTo(Math.floor(number / 10));
        outer.spinTo(number % 10);
    }

    component Digit: WheelField {
        id: field
        required property real distance

        Caption {
            x: field.distance - 40
            y: -36
            width: 80
            height: 72
            text: field.index
            size: 58
            color: "#FFFFFF"
        }
        // A six on its head is no nine.
        Rectangle {
            visible: field.index === 6 || field.index === 9
            x: field.distance - 12
            y: 28
            width: 24
            height: 5
            radius: 2
            color: "#FFFFFF"
        }
    }

    Wheel {
        id: outer
        anchors.centerIn: parent
        width: 472
        height: 472
        fieldCount: 10
        clockwise: false
        turns: 1
        duration: 2000
        easing.type: Easing.InOutQuad
        jitter: 0
        onPassed: numbers.passed()
        onStopped: if (!inner.spinning) numbers.stopped()

        SkinableImage { anchors.fill: parent; address: "personaljackpot/outer ring" }
        Repeater { model: 10; Digit { wheel: outer; distance: 198 } }
    }
    Wheel {
        id: inner
        anchors.centerIn: parent
        width: 324
        height: 324
        fieldCount: 5
        reversed: true
        turns: 1
        duration: 1000
        easing.type: Easing.InOutQuad
        jitter: 0
        onStopped: if (!outer.spinning) numbers.stopped()

        SkinableImage { anchors.fill: parent; address: "personaljackpot/inner ring" }
        Repeater { model: 5; Digit { wheel: inner; distance: 117 } }
    }
    SkinableImage { anchors.centerIn: parent; address: "personaljackpot/hub" }
    SkinableImage { x: 66; y: -84; address: "personaljackpot/pointer" }
    Caption {
        x: 88
        y: -44
        width: 70
        height: 88
        text: inner.currentField
        size: 76
        color: numbers.colors.tens
    }
    Caption {
        x: 158
        y: -44
        width: 70
        height: 88
        text: outer.currentField
        size: 76
        color: numbers.colors.units
    }
}
