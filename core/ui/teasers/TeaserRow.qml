import QtQuick
import Casino.Ui

/// The teasers above the games: the banner, and beside it the tiles of the lobby.
Item {
    id: row

    readonly property int count: tiles.teaserCount + (banner.count > 0 ? 1 : 0)
    /// How far the tiles are seen beyond its ends, up to the edges of the screen.
    property real beyond: Theme.space.edge + Stage.notch
    /// Four of these fit a wide screen, and three a tablet. Where not even two do, each takes a half.
    readonly property real narrowest: Math.min(296, (width - tiles.spacing) / 2)

    /// Three fill the row. Fewer stand in its middle, for a picture would be lost on a wider one.
    readonly property real tileWidth: Math.max(
        narrowest,
        Math.floor((width + tiles.spacing) / Math.max(3, count)) - tiles.spacing
    )
    readonly property real start: Math.max(0, (width + tiles.spacing - count * (tileWidth + tiles.spacing)) / 2)

    implicitHeight: 100

    Item {
        // Tiles that scroll go behind this edge, and not through the banner.
        x: banner.visible ? banner.x + banner.width + tiles.spacing / 2 : -row.beyond
        y: -banner.overhang
        width: row.width + row.beyond - x
        height: row.height - 2 * y
        clip: banner.visible && tiles.interactive

        TeaserList {
            id: tiles
            type: TeaserType.Lobby
            orientation: ListView.Horizontal
            slot: Qt.size(row.tileWidth, row.height)
            x: banner.visible ? spacing / 2 : row.beyond + row.start
            y: banner.overhang
            width: parent.width - x - row.beyond
            height: row.height
            displayMarginBeginning: row.beyond
            displayMarginEnd: row.beyond
        }
    }
    RotationTeaserList {
        id: banner
        visible: count > 0
        x: row.start
        width: row.tileWidth
        height: row.height
    }
}
