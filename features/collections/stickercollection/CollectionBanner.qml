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
    icon: `stickercollection/teaser/feature teaser/${StickerLook.seasonOf(theme)}/feature-teaser`
    implicitWidth: 460
    tail: 42

    Avatar {
        x: banner.width - width - 16
        anchors.verticalCenter: parent.verticalCenter
        width: 44
        player: ({avatarUrl: banner.avatarUrl, name: banner.userName})
    }
}
