import QtQuick
import Casino.Ui

/// The face of a tile beside a game: a picture in its ring, its name, how things stand, and the time.
Item {
    id: face

    required property TeaserTile tile
    readonly property string standing: tile.locked || tile.brief === tile.title ? "" : tile.brief
    /// A name of two lines, and the time: the picture makes room.
    readonly property bool tight: word.lineCount > 1 && time.text !== ""

    Binding { target: face.tile; property: "tight"; value: face.tight }

    ProgressRing {
        id: ring
        anchors.horizontalCenter: parent.horizontalCenter
        y: face.tight ? 5 : 9
        width: face.tight ? 62 : 78
        height: width
        progress: face.tile.locked ? 0 : face.tile.progress
        visible: face.tile.progress >= 0 || face.tile.locked
    }
    SkinableImage {
        address: face.tile.locked ? "icons/lock" : face.tile.picture
        anchors { centerIn: ring; verticalCenterOffset: !ring.visible && face.standing ? -4 : 0 }
        width: (ring.visible ? 0.7 : 0.92) * ring.width
        height: width
    }
    Plate {
        look: "pill"
        visible: face.standing !== ""
        anchors.horizontalCenter: parent.horizontalCenter
        y: ring.y + ring.height - height + 3
        width: Math.max(42, told.width + 18)
        height: 22

        Caption {
            id: told
            anchors.centerIn: parent
            width: Math.min(implicitWidth, face.width - 26)
            height: parent.height
            text: face.standing
            color: Ink.value
            size: Theme.size.small
        }
    }
    WordLabel {
        id: word
        x: 6
        y: face.tight ? 70 : 88
        width: face.width - 12
        text: face.tile.title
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
