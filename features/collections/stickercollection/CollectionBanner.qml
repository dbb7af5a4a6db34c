import QtQuick
import Casino.Stickers
import Casino.Ui

/// Somebody has completed an album.
Toast {
    id: banner

    property string theme
    property string userName
    property string avatarUrl

    text: Tr.text("sticker.banner", {"player-name": userName})
    icon: `stickercollection/teaser/feature teaser/${StickerCollection.seasonOf(theme)}/feature-teaser`
    implicitWidth: 460

    RemoteImage {
        x: banner.width - width - 14
        anchors.verticalCenter: parent.verticalCenter
        width: 46
        height: 46
        radius: 23
        fills: true
        url: banner.avatarUrl
    }
}
