import QtQuick
import Casino.Ui

/// The face of the great event: its picture in the light, its name in large letters, and the way in.
Item {
    id: face

    required property TeaserTile tile
    readonly property real unit: height / 184

    SkinableImage {
        address: "teasers/poster light"
        x: 5
        y: 5
        width: height * 560 / 174
        height: face.height - 10
    }
    SkinableImage {
        address: face.tile.picture
        grey: face.tile.locked
        x: 205 * face.unit - width / 2
        y: -8 * face.unit
        width: 184 * face.unit
        height: width
    }
    Column {
        x: 410 * face.unit
        width: call.x - x - Theme.space.card
        anchors.verticalCenter: parent.verticalCenter
        spacing: 18 * face.unit

        Lettering {
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(implicitWidth, parent.width - Theme.space.card)
            look: "gold"
            text: Theme.buttonText(face.tile.title)
            size: Math.round(68 * face.unit)
            arc: 0.05
        }
        Label {
            /// There is room for the name alone, or for why it can't be opened.
            readonly property bool isLow: face.height < 110
            width: parent.width
            visible: text !== "" && (!isLow || face.tile.locked)
            text: face.tile.locked ? face.tile.lockText : face.tile.line
            font.pixelSize: isLow ? Theme.size.least : Theme.size.section
            horizontalAlignment: Text.AlignHCenter
        }
    }
    PosterCall {
        id: call
        tile: face.tile
        offered: !face.tile.locked
    }
}
