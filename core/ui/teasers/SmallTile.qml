import QtQuick
import Casino.Ui

/// The face of a tile beside a game: a picture in its ring, a word, and the time.
Item {
    id: face

    required property TeaserTile tile

    ProgressRing {
        id: ring
        anchors.horizontalCenter: parent.horizontalCenter
        y: 9
        width: 78
        height: 78
        progress: face.tile.locked ? 0 : face.tile.progress
        visible: face.tile.progress >= 0 || face.tile.locked
    }
    SkinableImage {
        address: face.tile.locked ? "icons/lock" : face.tile.picture
        anchors.centerIn: ring
        width: ring.visible ? 54 : 72
        height: width
    }
    Headline {
        x: 6
        y: 88
        width: face.width - 12
        horizontalAlignment: Text.AlignHCenter
        text: face.tile.locked ? face.tile.title : face.tile.brief
        font.pixelSize: Theme.size.text
    }
    Label {
        x: 6
        y: 112
        width: face.width - 12
        horizontalAlignment: Text.AlignHCenter
        color: Ink.soft
        text: face.tile.locked ? face.tile.lockText : face.tile.time
        font.pixelSize: Theme.size.least
    }
}
