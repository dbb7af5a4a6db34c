pragma ComponentBehavior: Bound

import QtQuick
import Casino.GameList
import Casino.Ui

/// The wide tile of a game, for lists that scroll down.
GameTile {
    id: tile

    /// Away from its place, while it comes in.
    property point shift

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
        patience: 100
    }
    Plate {
        look: "pill plain"
        visible: amount.text !== ""
        x: tile.width - width - 6 * tile.unit
        y: tile.height - height - 6 * tile.unit
        width: amount.implicitWidth + 20 * tile.unit
        height: 26 * tile.unit

        Text {
            id: amount
            anchors.centerIn: parent
            text: tile.amount
            textFormat: Text.PlainText
            color: Theme.inkOn("well").value
            font.family: Theme.font.display
            font.pixelSize: Math.round(16 * tile.unit)
        }
    }
    Loader {
        active: art.hasFailed
        anchors.fill: parent
        sourceComponent: GameName { text: tile.info.title }
    }
    Loader {
        active: tile.info.lock !== ""
        anchors.fill: parent
        sourceComponent: GameLock {
            text: tile.info.lock
            picture: tile.info.lockPicture
            unit: tile.unit
        }
    }
    Loader {
        active: GamesManager.startingGame !== "" && GamesManager.startingGame === tile.game
        anchors.centerIn: parent
        sourceComponent: BusyRing { }
    }
    Badge {
        text: tile.info.corner
        look: tile.info.cornerLook
        size: 14
        x: -5
        y: -5
    }
}
