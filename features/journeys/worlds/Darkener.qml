import QtQuick
import Casino.Ui

/// Dims the screen. While it does, nothing below can be touched.
Rectangle {
    id: darkener

    property real level: 0
    property int time: 500

    color: Theme.color.window
    opacity: level
    visible: opacity > 0

    Behavior on opacity { NumberAnimation { duration: darkener.time; easing.type: Easing.InCubic } }
    MouseArea { anchors.fill: parent; hoverEnabled: true; onWheel: wheel => wheel.accepted = true }
    TapArea {}
}
