import QtQuick
import Casino.Ui

/// Veils a game that the player can't play yet, and says what it takes. The game's title stays free.
Plate {
    id: lock

    property alias text: label.text
    property alias picture: picture.address
    property real unit: 1

    readonly property bool wide: width > height
    /// The middle of the game's hero.
    readonly property point middle: wide ? Qt.point(width * 0.76, height * 0.36) : Qt.point(width / 2, 36 * unit)

    look: "game lock"

    SkinableImage {
        id: picture
        x: lock.middle.x - width / 2
        y: lock.middle.y - height / 2
        width: 52 * lock.unit
        height: width
    }
    Plate {
        look: "game level"
        visible: lock.text !== ""
        x: Math.min(lock.middle.x - width / 2, lock.width - width - 6)
        y: picture.y + picture.height + 2 * lock.unit
        width: Math.min(label.implicitWidth + 20 * lock.unit, lock.width - 12)
        height: label.size + 13 * lock.unit

        Caption {
            id: label
            anchors.centerIn: parent
            width: parent.width - 20 * lock.unit
            color: Ink.main
            family: Theme.font.text
            size: Math.max(12, 15 * lock.unit) // on small tiles, too, it can be read
        }
    }
}
