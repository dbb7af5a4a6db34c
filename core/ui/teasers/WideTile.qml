import QtQuick
import Casino.Ui

/// The face of a tile with room for a sentence.
Item {
    id: face

    required property TeaserTile tile

    Glow { x: face.width - 138; y: -26; width: 150; height: 150; opacity: 0.5 }
    SkinableImage {
        address: face.tile.picture
        x: face.width - width - 4
        y: -10
        width: face.height + 4
        height: width
        opacity: face.tile.locked ? 0.5 : 1
    }
    Column {
        x: 16
        y: 12
        width: face.width - face.height - 28
        Headline { width: parent.width; text: face.tile.title; font.pixelSize: Theme.size.tile }
        Label { width: parent.width; text: face.tile.locked ? "" : face.tile.line; font.pixelSize: Theme.size.least }
    }
    ProgressBar {
        visible: face.tile.progress >= 0 && !face.tile.locked && !time.visible
        x: 16
        y: face.height - height - 14
        width: face.width - face.height - 34
        height: 12
        progress: face.tile.progress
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
        Label { text: face.tile.lockText; font.pixelSize: Theme.size.small; anchors.verticalCenter: parent.verticalCenter }
    }
}
