pragma ComponentBehavior: Bound

import QtQuick
import Casino.GameList
import Casino.Ui

/// Ends a category in a row. Closed it shows the next games in small, and a tap brings them all; then it hides them again.
TapPlate {
    id: toggle

    required property gameListCell cell
    required property bool shown
    /// How long art must have been wanted before it is asked for, in milliseconds.
    property int patience: 0

    signal clicked

    look: "game more"
    visible: shown
    onTapped: clicked()

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text(toggle.cell.open ? "div.button_showless" : "div.button_showmore")
    Accessible.onPressAction: toggle.click()

    Column {
        anchors.centerIn: parent
        spacing: 8

        Repeater {
            model: 3

            GameTile {
                id: next
                required property int index
                game: toggle.cell.games[index] ?? ""
                visible: game !== ""
                enabled: false
                look: art.ready ? "" : "game"
                width: toggle.width - 20
                height: width * 186 / 156

                RemoteImage {
                    id: art
                    anchors.fill: parent
                    url: next.info.thumbnail
                    fills: true
                    keepsSides: true
                    radius: Theme.radius.tile * height / 186
                    patience: toggle.patience
                }
            }
        }
        Caption {
            visible: !toggle.cell.open
            text: "+" + toggle.cell.more
            color: Ink.main
            size: Theme.size.title
            width: toggle.width - 20
            height: 26
        }
        Plate {
            look: "icon"
            anchors.horizontalCenter: parent.horizontalCenter
            width: toggle.width - 20
            height: 44

            Glyph {
                name: toggle.cell.open ? "back" : "next"
                color: Ink.main
                anchors.centerIn: parent
                width: 24
                height: 24
            }
        }
    }
}
