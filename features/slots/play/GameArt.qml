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
        fills: true
        anchors.fill: parent
        // On a tablet, halves of what stands at its sides would peep in.
        scale: art.width < 1200 ? 1.25 : 1
        opacity: ready ? 1 : 0

        Behavior on opacity { NumberAnimation { duration: 1000 } }
    }
}
