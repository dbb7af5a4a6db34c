import QtQuick
import Casino.GameList
import Casino.Ui

/// The tile of a game without anything on it, for popups and rewards. A tap starts the game.
GameTile {
    id: tile

    enum ThumbnailType { Round, ForegroundTower, BackgroundTower, Rect }

    property int thumbnailType: SimpleGameIcon.Round

    plain: true
    holdThreshold: 0
    look: art.ready ? "" : "game"
    implicitWidth: thumbnailType === SimpleGameIcon.Rect ? 256 : 156
    implicitHeight: thumbnailType === SimpleGameIcon.Rect ? 140 : 186

    Accessible.role: Accessible.Button
    Accessible.name: info.title
    Accessible.onPressAction: tile.click()

    RemoteImage {
        id: art
        anchors.fill: parent
        url: [tile.info.thumbnail, tile.info.front, tile.info.back, tile.info.artwork][tile.thumbnailType] ?? ""
    }
    GameName {
        info: tile.info
        shown: art.hasFailed
    }
}
