import QtQuick
import Casino.GameList
import Casino.Ui

/// The wide tile of a game, for lists that scroll down.
GameTile {
    id: tile

    /// Away from its place, while it comes in.
    property point shift
    /// How long its art must have been wanted before it is asked for, in milliseconds.
    property int patience: 0

    readonly property real unit: height / 130

    look: art.ready ? "" : "game"
    visible: game !== ""
    transform: Translate { x: tile.shift.x; y: tile.shift.y }

    Accessible.role: Accessible.Button
    Accessible.name: info.title
    Accessible.onPressAction: tile.click()

    Plate {
        look: tile.info.frame || "game rim"
        z: -1 // below the tile's own ground, which stands in for its art
        anchors.fill: parent
        anchors.margins: -3
    }
    RemoteImage {
        id: art
        anchors.fill: parent
        url: tile.info.artwork
        fills: true
        radius: Theme.radius.tile
        patience: tile.patience
    }
    GameName {
        info: tile.info
        shown: art.hasFailed
    }
    Plate {
        visible: !tile.info.lockPicture || tile.unit > 0.8 // a small tile has no room for it below the lock
        look: tile.info.plate ? "pill plain" : ""
        x: tile.width - width - 6 * tile.unit
        y: tile.height - height - 6 * tile.unit
        width: jackpot.implicitWidth + 20 * tile.unit
        height: 26 * tile.unit

        JackpotPlate {
            id: jackpot
            info: tile.info
            unit: tile.unit
            width: implicitWidth
            anchors.centerIn: parent
        }
    }
    GameOverlay {
        tile: tile
        unit: tile.unit
    }
}
