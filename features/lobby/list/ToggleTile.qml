pragma ComponentBehavior: Bound

import QtQuick
import Casino.GameList
import Casino.Ui

/// Ends a category in a row. Closed it lets the next games shine through, and a tap brings them all; then it hides them
/// again.
TapPlate {
    id: toggle

    required property gameListCell cell
    required property bool shown
    /// How many games stand above each other.
    property int places: 2
    property bool wide: false
    property size icon
    property int patience: 0

    signal clicked

    look: cell.open ? "tray" : ""
    visible: shown
    onTapped: clicked()

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text(toggle.cell.open ? "div.button_showless" : "div.button_showmore")
    Accessible.onPressAction: toggle.click()

    Repeater {
        model: toggle.places

        GameTile {
            id: tile
            required property int index
            game: toggle.cell.games[index] ?? ""
            visible: !toggle.cell.open && game !== ""
            enabled: false
            look: art.ready ? "" : "game"
            width: toggle.icon.width
            height: toggle.icon.height
            y: index * (height + Theme.space.tile)

            RemoteImage {
                id: art
                anchors.fill: parent
                url: toggle.wide ? tile.info.artwork : tile.info.thumbnail
                radius: toggle.wide ? Theme.radius.tile : 0
                patience: toggle.patience
            }
            Plate {
                look: "game more"
                anchors.fill: parent
            }
        }
    }
    Plate {
        id: knob
        look: "icon"
        width: toggle.cell.open ? 52 : Math.max(72, count.implicitWidth + 28)
        height: toggle.cell.open ? 52 : 84
        x: (parent.width - width) / 2
        y: (parent.height - height) / 2

        Caption {
            id: count
            text: toggle.cell.open ? "" : "+" + toggle.cell.more
            color: Ink.value
            size: Theme.size.section
            x: (parent.width - width) / 2
            y: 12
        }
        Glyph {
            name: toggle.cell.open ? "back" : "next"
            color: Ink.main
            x: (parent.width - width) / 2
            y: parent.height - height - (toggle.cell.open ? 13 : 14)
            width: 26
            height: 26
        }
    }
}
