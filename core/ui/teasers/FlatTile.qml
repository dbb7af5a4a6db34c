import QtQuick
import Casino.Ui

/// The face of a tile in a well of a bar: its picture, its name, and below that how things stand.
Item {
    id: face

    required property TeaserTile tile
    readonly property bool hasAmount: !tile.locked && tile.amount !== ""
    readonly property bool hasBar: !tile.locked && !tile.claimable && !hasAmount && tile.progress >= 0
    readonly property string status: tile.locked ? tile.lockText
        : hasAmount ? tile.amount
        : tile.claimable ? tile.brief
        : hasBar ? tile.progressLabel
        : tile.time || tile.line
    readonly property real textWidth: width - title.x - Theme.space.inner

    SkinableImage {
        id: picture
        address: face.tile.locked ? "icons/lock" : face.tile.picture
        x: 10
        anchors.verticalCenter: parent.verticalCenter
        width: face.height - 10
        height: width
    }
    Caption {
        id: title
        x: picture.x + picture.width + Theme.space.tile
        y: face.height * (face.status || face.hasBar ? 0.28 : 0.5) - height / 2
        width: Math.min(implicitWidth, face.textWidth)
        text: face.tile.title
        color: Ink.soft
        family: Theme.font.text
        size: Theme.size.small
    }
    ProgressBar {
        visible: face.hasBar
        x: title.x
        y: face.height * 0.67 - height / 2
        width: face.textWidth - (face.status ? standing.width + Theme.space.row : 0)
        height: 14
        inWell: true
        progress: face.tile.progress
    }
    Caption {
        id: standing
        x: face.hasBar ? title.x + face.textWidth - width : title.x
        y: face.height * 0.67 - height / 2
        width: Math.min(implicitWidth, face.textWidth * (face.hasBar ? 0.5 : 1))
        text: face.status
        color: face.hasAmount ? Ink.value : face.tile.claimable && !face.tile.locked ? Ink.done : Ink.main
        family: face.hasAmount ? Theme.font.display : Theme.font.text
        size: face.hasAmount ? Theme.size.title : Theme.size.text
    }
}
