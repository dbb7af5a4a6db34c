import QtQuick
import Casino.Profile
import Casino.Ui

/// An empty ring, into which a tick springs.
Plate {
    id: mark

    property bool on

    look: "field"
    implicitWidth: 32
    implicitHeight: 32

    Tick {
        anchors.fill: parent
        scale: mark.on ? 1 : 0

        Behavior on scale {
            NumberAnimation { duration: Theme.motion.tab; easing.type: Easing.OutCubic }
        }
    }
}
