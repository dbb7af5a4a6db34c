import QtQuick
import Casino.Profile
import Casino.Ui

/// Leads from the lobby to the older profile.
IconButton {
    icon: "profile/hat in light"
    name: Tr.text("profile.wardrobe")
    onClicked: ScenesManager.showOverlayScene("profile/scenes/profile")
}
