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
        anchors.fill: parent
        anchors.margins: -3
    }
    RemoteImage {
        id: art
        anchors.fill: parent
        url: tile.info.thumbnail
        patience: tile.patience
    }
    GameName {
        info: tile.info
        shown: art.hasFailed
    }
    Plate {
        look: tile.info.plateApart ? "pill plain" : ""
        anchors.centerIn: value
        width: value.implicitWidth + 22 * tile.unit
        height: 28 * tile.unit
    }
    JackpotPlate {
        id: value
        info: tile.info
        unit: tile.unit
        x: 6 * unit
        // Apart it lies over the edge, so that the title can still be read.
        y: (tile.info.plateApart ? tile.height - 2 * unit : tile.height * Theme.measure.tilePlate) - height / 2
        width: tile.width - 2 * x
    }
    GameOverlay {
        tile: tile
        unit: tile.unit
    }
}
