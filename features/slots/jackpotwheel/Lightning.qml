pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// Runs round the rim while the wheel turns, and lingers when it has stopped. Its origin is the wheel's middle.
Item {
    id: lightning

    property bool running: false
    property int frame: 0

    opacity: running ? 1 : 0
    visible: opacity > 0

    Behavior on opacity { NumberAnimation { duration: 600 } }
    Timer {
        interval: 70
        repeat: true
        running: lightning.running
        onTriggered: lightning.frame = (lightning.frame + 1) % 3
    }
    Repeater {
        model: 3

        SkinableImage {
            required property int index
            anchors.centerIn: parent
            address: `jackpotwheel/lightning ${index}`
            visible: index === lightning.frame
            rotation: index * 41
        }
    }
}
