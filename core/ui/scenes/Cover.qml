import QtQuick
import Casino.Ui

/// Softens and darkens the screen below a popup, with a soft light in the middle.
Item {
    id: cover

    /// How great the moment is: a third for everyday questions, all of it for wins.
    property real light: 0.33

    anchors.fill: parent
    opacity: 0

    SoftRoom { id: room; anchors.fill: parent }
    Rectangle {
        anchors.fill: parent
        color: Theme.color.cover
        opacity: room.ready ? 0.86 : 1
    }
    Glow {
        anchors.centerIn: parent
        width: parent.height * 1.5
        height: width
        color: Theme.color.glow
        opacity: cover.light
    }
    OpacityAnimator {
        target: cover
        running: room.done
        from: 0
        to: 1
        duration: Theme.motion.cover
    }
}
