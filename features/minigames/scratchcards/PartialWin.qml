pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// What a turned tile has brought. It slides in from the right, and is ticked off at the end.
Plate {
    id: win

    property string name
    property string picture
    property string amount
    property bool isChips: true
    property bool shown: false
    property bool ticked: false
    property bool animated: true
    /// The triple bonus: larger, and golden.
    property bool great: false

    look: great ? "offer" : "row"
    width: 308
    height: great ? 116 : 68
    opacity: shown ? 1 : 0
    transform: Translate {
        x: win.shown ? 0 : 300
        Behavior on x { enabled: win.animated; NumberAnimation { duration: 500; easing.type: Easing.OutCubic } }
    }

    Behavior on opacity { enabled: win.animated; NumberAnimation { duration: 100 } }

    Repeater {
        model: win.great ? 3 : 1

        SkinableImage {
            required property int index
            x: win.great ? [12, 68, 40][index] : 14
            y: win.great ? [50, 50, 8][index] : 9
            width: win.great ? 54 : 50
            height: width
            address: win.picture
        }
    }
    Label {
        x: win.great ? 130 : 70
        y: win.great ? 10 : 0
        width: win.great ? 164 : sum.x - x - 6
        height: win.great ? 36 : 68
        text: win.name
        color: win.great ? Ink.main : Ink.soft
        font.pixelSize: win.great ? Theme.size.title : 16
        fontSizeMode: win.great ? Text.HorizontalFit : Text.FixedSize // all of them alike
        horizontalAlignment: win.great ? Text.AlignRight : Text.AlignLeft
        verticalAlignment: Text.AlignVCenter
    }
    Amount {
        id: sum
        x: win.great ? 128 : 252 - width
        y: win.great ? 46 : 0
        width: win.great ? 120 : Math.min(implicitWidth, 100)
        height: win.great ? 58 : 68
        text: win.amount
        font.pixelSize: win.great ? 46 : 27
        horizontalAlignment: Text.AlignRight
        verticalAlignment: Text.AlignVCenter
    }
    SkinableImage {
        visible: win.amount !== ""
        x: 260
        y: win.great ? 57 : 16
        width: 36
        height: 36
        address: win.isChips ? "icons/chips" : "icons/joker"
    }
    Tick {
        x: -10
        anchors.verticalCenter: parent.verticalCenter
        scale: win.ticked ? 1 : 0

        Behavior on scale { NumberAnimation { duration: 260; easing.type: Easing.OutBack } }
    }
}
