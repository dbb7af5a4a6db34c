import QtQuick
import Casino.Ui

/// Darkens the screen below a popup, with a soft light in the middle.
Rectangle {
    id: cover

    /// How great the moment is: a third for everyday questions, all of it for wins.
    property real light: 0.33

    anchors.fill: parent
    color: Theme.color.cover

    Glow {
        anchors.centerIn: parent
        width: parent.height * 1.5
        height: width
        color: Theme.color.glow
        opacity: cover.light
    }
    OpacityAnimator on opacity {
        from: 0
        to: 1
        duration: Theme.motion.cover
    }
}
