import QtQuick
import Casino.Ui

/// A light runs once over the signs of a wall.
Item {
    id: shine

    property string address
    property bool running: false

    width: 64
    height: 110
    clip: true
    opacity: running || way.running ? 1 : 0

    SkinableImage { y: -shine.offset; address: shine.address }

    property real offset: -110

    transform: Translate { y: shine.offset }
    NumberAnimation {
        id: way
        target: shine
        property: "offset"
        from: -110
        to: 350
        duration: 2000
        running: shine.running
    }
}
