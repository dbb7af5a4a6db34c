import QtQuick
import Casino.Ui

/// The face of a tile among the buttons of a bar: its picture, and a word below where there is room.
Item {
    id: face

    required property TeaserTile tile
    readonly property bool hasWord: height > Theme.measure.touchAlone

    SkinableImage {
        id: picture
        address: face.tile.picture
        grey: face.tile.locked
        anchors.horizontalCenter: parent.horizontalCenter
        y: face.hasWord ? 10 : (face.height - height) / 2
        width: face.hasWord ? 44 : face.height * 0.66
        height: width
    }
    SkinableImage {
        address: face.tile.locked ? "icons/lock" : ""
        anchors { right: picture.right; bottom: picture.bottom; margins: -4 }
        width: 26
        height: 26
    }
    Caption {
        visible: face.hasWord
        x: 4
        y: 52
        width: face.width - 8
        height: 33
        wraps: true
        text: face.tile.title
        color: Ink.quiet
        family: Theme.font.text
        size: 15
    }
}
