pragma ComponentBehavior: Bound

import QtQuick
import Casino.GameList
import Casino.Ui

/// What lies over a game: its lock and its badges.
Item {
    id: overlay

    required property GameTile tile
    /// Of the tile, to that of its drawing.
    property real unit: 1

    anchors.fill: parent

    Repeater {
        model: overlay.tile.info.lockPicture ? 1 : 0

        GameLock {
            anchors.fill: parent
            text: overlay.tile.info.lock
            picture: overlay.tile.info.lockPicture
            unit: overlay.unit
        }
    }
    Repeater {
        model: GamesManager.startingGame !== "" && GamesManager.startingGame === overlay.tile.game ? 1 : 0

        BusyRing {
            anchors.centerIn: parent
        }
    }
    GameMark {
        text: overlay.tile.info.corner
        look: overlay.tile.info.cornerLook
        x: -5
        y: -5
    }
    Repeater {
        model: overlay.tile.info.logo ? 1 : 0

        SkinableImage {
            address: overlay.tile.info.logo
            x: 4 * overlay.unit
            y: 22 * overlay.unit
            width: 36 * overlay.unit
            height: width
        }
    }
    Repeater {
        model: overlay.tile.info.sidePicture ? 1 : 0

        GameSide {
            text: overlay.tile.info.side
            picture: overlay.tile.info.sidePicture
            x: overlay.width - width + 5
            y: -5
        }
    }
}
