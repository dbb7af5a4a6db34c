import QtQuick
import Casino.Profile
import Casino.Ui

/// Where the profile's toasts come down.
Toast {
    x: (parent.width - width) / 2
    y: 8 - 90 * (1 - opacity)
    width: 560
    visible: opacity > 0
    opacity: Profile.toasts.showing ? 1 : 0
    text: Profile.toasts.text
    icon: "profile/v2/images/error-massages-assets/" + (Profile.toasts.isError ? "ico_error" : "ico_checkmark")

    Component.onCompleted: Profile.toasts.addScreen()
    Component.onDestruction: Profile.toasts.removeScreen()

    Behavior on opacity {
        NumberAnimation { duration: Theme.motion.screen; easing.type: Easing.OutCubic }
    }
}
