import QtQuick
import Casino.Framework
import Casino.Ui

/// Shows a video that rewards the player, where there are any.
DefaultButton {
    icon: "icons/video"
    text: Tr.text("videoads.watch")
    visible: VideoAds.offered
    onClicked: VideoAds.startVideo()
}
