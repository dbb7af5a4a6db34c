import QtQuick
import Casino.Profile
import Casino.Ui

/// One of the profile's views. Those before the current one in the menu wait above, those after it below.
Item {
    /// Its place in the menu less that of the current one.
    property int distance

    width: 1280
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
