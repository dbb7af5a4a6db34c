import QtQuick
import Casino.Ui

/// Veils a game that the player can't play yet, and says what it takes.
Plate {
    id: lock

    property alias text: label.text
    property alias picture: picture.address
    property real unit: 1

    look: "game lock"

    SkinableImage {
        id: picture
        x: (parent.width - width) / 2
        y: lock.text ? parent.height * 0.13 : (parent.height - height) / 2
        width: 50 * lock.unit
        height: width
    }
    Caption {
        id: label
        x: 6
        y: picture.y + picture.height
        width: parent.width - 2 * x
        color: Ink.main
        family: Theme.font.text
        size: 15 * lock.unit
    }
}
