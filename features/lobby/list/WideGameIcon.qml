pragma ComponentBehavior: Bound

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
    readonly property string amount: GameIcons.showsBets && info.bet ? info.bet : info.plate

    look: art.ready ? "" : "game"
    visible: game !== ""
    transform: Translate { x: tile.shift.x; y: tile.shift.y }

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
        url: tile.info.artwork
        radius: Theme.radius.tile
        patience: tile.patience
    }
    Plate {
        look: amount.text ? "pill plain" : ""
        x: tile.width - width - 6 * tile.unit
        y: tile.height - height - 6 * tile.unit
        width: amount.implicitWidth + 20 * tile.unit
        height: 26 * tile.unit

        Caption {
            id: amount
            x: 10 * tile.unit
            y: (parent.height - height) / 2
            text: tile.amount
            color: Theme.inkOn("well").value
            size: 16 * tile.unit
        }
    }
    Repeater {
        model: art.hasFailed ? 1 : 0

        GameName {
            width: tile.width
            height: tile.height
            text: tile.info.title
        }
    }
    Repeater {
        model: tile.info.lock ? 1 : 0

        GameLock {
            width: tile.width
            height: tile.height
            text: tile.info.lock
            picture: tile.info.lockPicture
            unit: tile.unit
        }
    }
    Repeater {
        model: GamesManager.startingGame !== "" && GamesManager.startingGame === tile.game ? 1 : 0

        BusyRing {
            anchors.centerIn: parent
        }
    }
    GameMark {
        text: tile.info.corner
        look: tile.info.cornerLook
        x: -5
        y: -5
    }
}
