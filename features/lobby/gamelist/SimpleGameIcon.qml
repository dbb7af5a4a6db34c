import QtQuick
import Casino.GameList
import Casino.Ui

/// The upright tile of a game without anything on it, for popups and rewards. A tap starts the game.
GameTile {
    id: tile

    look: art.ready ? "" : "game"
    implicitWidth: 156
    implicitHeight: 186

    Accessible.role: Accessible.Button
    Accessible.name: info.title
    Accessible.onPressAction: tile.click()

    RemoteImage {
        id: art
        anchors.fill: parent
        url: tile.info.thumbnail
    }
    GameName {
        info: tile.info
        shown: art.hasFailed
    }
}
