import QtQuick
import Casino.GameList
import Casino.Ui

/// The upright tile of a game. Its art carries the title; what changes stands on it.
GameTile {
    id: tile

    /// How long its art must have been wanted before it is asked for, in milliseconds.
    property int patience: 0

    readonly property real unit: height / 186

    look: art.ready ? "" : "game"
    visible: game !== ""

    Accessible.role: Accessible.Button
    Accessible.name: info.title
    Accessible.onPressAction: tile.click()

    Plate {
        look: tile.info.frame
        visible: look !== ""
        z: -1 // below the tile's own ground, which stands in for its art
        anchors.fill: parent
        anchors.margins: -3
    }
    RemoteImage {
        id: art
        anchors.fill: parent
        url: tile.info.thumbnail
        fills: true
        keepsSides: true
        radius: Theme.radius.tile * tile.unit
        patience: tile.patience
    }
    GameName {
        info: tile.info
        shown: art.hasFailed
    }
    JackpotFoot {
        info: tile.info
        unit: tile.unit
    }
    GameOverlay {
        tile: tile
        unit: tile.unit
    }
}
