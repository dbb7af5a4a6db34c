import QtQuick
import Casino.Ui

/// The face of a tile beside a game: a picture in its ring, a word, and the time.
Item {
    id: face

    required property TeaserTile tile
    /// A word of two lines, and the time: the picture makes room.
    readonly property bool tight: !ring.visible && word.lineCount > 1 && time.text !== ""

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
        anchors { centerIn: ring; verticalCenterOffset: face.tight ? -8 : 0 }
        width: ring.visible ? 54 : face.tight ? 56 : 72
        height: width
    }
    WordLabel {
        id: word
        x: 6
        y: face.tight ? 70 : 88
        width: face.width - 12
        text: face.tile.locked ? face.tile.title : face.tile.brief
        font.family: Theme.font.display
    }
    Label {
        id: time
        x: 3
        y: 112
        width: face.width - 6
        horizontalAlignment: Text.AlignHCenter
        color: Ink.soft
        text: face.tile.locked ? face.tile.lockText : face.tile.time
        font.pixelSize: Theme.size.least
    }
}
