pragma ComponentBehavior: Bound

import QtQuick
import Casino.GameList
import Casino.Ui

/// The upright tile of a game. Its art carries the title; what changes stands on it.
GameTile {
    id: tile

    /// How long its art must have been wanted before it is asked for, in milliseconds.
    property int patience: 0

    readonly property real unit: height / 186
    readonly property string amount: GameIcons.showsBets && info.bet ? info.bet : info.plate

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
    Caption {
        x: 6 * tile.unit
        y: tile.height * Theme.measure.tilePlate - height / 2
        width: tile.width - 2 * x
        text: tile.amount
        color: Theme.inkOn("well").value
        size: 16 * tile.unit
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
