pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// The face of a tile with room for a sentence.
Item {
    id: face

    required property TeaserTile tile
    /// The tile has a row nearly to itself.
    readonly property bool isBanner: width > 560
    readonly property real textWidth: width - height - 28

    // A banner echoes its picture. Nothing here has an opacity: that costs a draw call.
    Repeater {
        model: Math.max(0, Math.floor((face.width - 460) / 104))

        SkinableImage {
            required property int index
            address: face.tile.picture
            shape: Qt.alpha(Theme.color.art, 0.34 / (1 + index * 0.35))
            width: face.height * (index % 2 ? 0.66 : 0.5)
            height: width
            x: face.width - 176 - index * 104 - width / 2
            y: (face.height - height) * (index % 2 ? 0.28 : 0.7)
            rotation: index % 2 ? 14 : -16
        }
    }
    Glow { x: face.width - 138; y: -26; width: 150; height: 150; color: Qt.alpha(Theme.color.art, 0.5) }
    SkinableImage {
        address: face.tile.picture
        x: face.width - width - 4
        y: -10
        width: face.height + 4
        height: width
        grey: face.tile.locked
    }
    Caption {
        x: 16
        y: face.isBanner ? 5 : 12
        width: Math.min(implicitWidth, face.textWidth)
        text: face.tile.title
        color: Ink.main
        size: face.isBanner ? Theme.size.amount : Theme.size.tile
    }
    Caption {
        x: 16
        y: face.isBanner ? 38 : 35
        width: Math.min(implicitWidth, face.textWidth)
        text: face.tile.locked ? "" : face.tile.line
        color: Ink.main
        family: Theme.font.text
        size: Theme.size.small
    }
    ProgressBar {
        id: bar
        visible: face.tile.progress >= 0 && !face.tile.locked
        x: time.visible ? time.x + time.width + 8 : 16
        y: face.height - height - (barLabel.text ? 8 : 15)
        width: Math.max(72, Math.min(260, face.width - face.height - x - 6))
        height: 12
        progress: face.tile.progress
    }
    Caption {
        id: barLabel
        visible: bar.visible
        x: bar.x + 2
        y: bar.y - height
        width: Math.min(implicitWidth, bar.width)
        text: face.tile.progressLabel
        color: Ink.main
        size: Theme.size.least
    }
    TimeLeft {
        id: time
        visible: text
        text: face.tile.locked ? "" : face.tile.time
        x: 14
        y: face.height - height - 8
    }
    Row {
        visible: face.tile.locked
        x: 14
        y: face.height - height - 10
        spacing: 8
        SkinableImage { address: "icons/lock"; width: 28; height: 28 }
        Caption {
            anchors.verticalCenter: parent.verticalCenter
            text: face.tile.lockText
            color: Ink.main
            family: Theme.font.text
            size: Theme.size.small
        }
    }
}
