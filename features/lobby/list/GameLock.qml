import QtQuick
import Casino.Ui

/// Veils a game that the player can't play yet, and says what it takes.
Plate {
    id: lock

    property alias text: label.text
    property alias picture: picture.address
    property real unit: 1

    look: "game lock"

    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height * 0.13
        width: parent.width - 12
        spacing: 1

        SkinableImage {
            id: picture
            anchors.horizontalCenter: parent.horizontalCenter
            width: 50 * lock.unit
            height: width
        }
        Label {
            id: label
            width: parent.width
            font.pixelSize: Math.round(15 * lock.unit)
            horizontalAlignment: Text.AlignHCenter
        }
    }
}
