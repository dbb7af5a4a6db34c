import QtQuick
import Casino.Play
import Casino.Ui

/// What lies behind a game and its bars: its own picture, or the room until there is one.
Item {
    id: art

    Scenery {
        view: Scenery.Room
        visible: picture.opacity < 1
        anchors.fill: parent
    }
    RemoteImage {
        id: picture
        url: PlayScene.background
        // Covers the screen, whatever its shape.
        width: Math.max(art.width, art.height * 16 / 9)
        height: width * 9 / 16
        anchors.centerIn: parent
        opacity: ready ? 1 : 0

        Behavior on opacity { NumberAnimation { duration: 1000 } }
    }
}
