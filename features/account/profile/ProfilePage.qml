import QtQuick
import Casino.Profile
import Casino.Ui

/// One of the profile's views. Those before the current one in the menu wait above, those after it below.
Item {
    /// Its place in the menu less that of the current one.
    property int distance

    /// How much a tablet is narrower than a phone: the stage moves to the left, and the panel gets narrower below the menu.
    readonly property real narrower: 1280 - width
    readonly property real stageX: 388 - narrower * 0.49
    readonly property real panelX: 636 - narrower * 0.575
    readonly property real panelY: narrower > 0 ? 164 : 92

    width: parent.width
    height: 720
    y: Math.sign(distance) * 360
    opacity: distance === 0 ? 1 : 0
    visible: opacity > 0
    enabled: distance === 0

    Behavior on y {
        NumberAnimation { duration: 500; easing.type: Easing.OutCubic }
    }
    Behavior on opacity {
        NumberAnimation { duration: Theme.motion.screen }
    }
}
