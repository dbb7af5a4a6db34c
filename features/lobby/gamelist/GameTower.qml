pragma ComponentBehavior: Bound

import QtQuick
import Casino.GameList
import Casino.Ui

/// A game with three jackpots takes the whole height of the row.
GameTile {
    id: tower

    /// How long its art must have been wanted before it is asked for, in milliseconds.
    property int patience: 0

    readonly property real unit: width / 190

    look: "best"

    Accessible.role: Accessible.Button
    Accessible.name: info.title
    Accessible.onPressAction: tower.click()

    Plate {
        look: back.ready ? "" : "game"
        x: 8 * tower.unit
        y: 8 * tower.unit
        width: tower.width - 2 * x
        height: width * 186 / 156

        RemoteImage {
            id: back
            anchors.fill: parent
            url: tower.info.back
            fills: true
            radius: Theme.radius.tile * tower.unit
            patience: tower.patience
        }
        RemoteImage {
            id: front
            anchors.fill: parent
            url: tower.info.front
            patience: tower.patience
        }
        GameName {
            info: tower.info
            shown: front.hasFailed
        }
        GameOverlay {
            tile: tower
            unit: tower.unit
        }
    }
    Column {
        x: 12 * tower.unit
        y: tower.height - height - 14 * tower.unit
        width: parent.width - 2 * x
        spacing: 8 * tower.unit

        Repeater {
            model: 3

            Plate {
                id: row
                required property int index
                look: "well"
                width: parent?.width ?? 0
                height: 40 * tower.unit

                SkinableImage {
                    address: ["icons/crown", "icons/gem", "icons/star"][row.index]
                    x: 4
                    anchors.verticalCenter: parent.verticalCenter
                    width: parent.height * 0.8
                    height: width
                }
                Caption {
                    x: parent.height
                    y: (parent.height - height) / 2
                    width: parent.width - x - 10
                    text: (GameIcons.showsBets && tower.info.bets[row.index]) || (tower.info.jackpots[row.index] ?? "")
                    color: Theme.inkOn("well").value
                    size: 18 * tower.unit
                }
            }
        }
    }
}
