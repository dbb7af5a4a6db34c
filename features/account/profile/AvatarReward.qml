import QtQuick
import Casino.Profile
import Casino.Ui

/// A profile picture that was won.
RewardView {
    id: view

    replacesPicture: true

    Avatar {
        anchors.centerIn: parent
        width: Math.min(view.width, view.height)
        player: ({avatarUrl: view.reward?.data ?? ""})
    }
}
