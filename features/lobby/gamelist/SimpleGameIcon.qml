import QtQuick
import Casino.GameList
import Casino.Ui

/// The tile of a game with its jackpot and nothing else, for popups and rewards. A tap starts the game.
GameTile {
    id: tile

    enum ThumbnailType { Round, ForegroundTower, BackgroundTower, Rect }

    property int thumbnailType: SimpleGameIcon.Round
    /// Where there is room for it.
    property bool showsJackpot: true

    readonly property real unit: height / 186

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
        fills: tile.thumbnailType !== SimpleGameIcon.ForegroundTower
        keepsSides: tile.thumbnailType === SimpleGameIcon.Round
        radius: Theme.radius.tile * (tile.thumbnailType === SimpleGameIcon.Rect ? 1 : tile.unit)
    }
    JackpotFoot {
        visible: tile.showsJackpot && art.ready && tile.thumbnailType === SimpleGameIcon.Round && !tile.info.plateApart && tile.height > 110
        info: tile.info
        unit: tile.unit
    }
    GameName {
        info: tile.info
        shown: art.hasFailed
    }
}
