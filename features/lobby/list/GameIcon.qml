pragma ComponentBehavior: Bound

import QtQuick
import Casino.GameList
import Casino.Ui

/// The upright tile of a game. Its art carries the title; what changes stands on it.
GameTile {
    id: tile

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
        patience: 100
    }
    Text {
        width: parent.width - 12 * tile.unit
        anchors.horizontalCenter: parent.horizontalCenter
        y: tile.height * Theme.measure.tilePlate - height / 2
        text: tile.amount
        textFormat: Text.PlainText
        color: Theme.inkOn("well").value
        font.family: Theme.font.display
        font.pixelSize: Math.round(16 * tile.unit)
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: 9
        horizontalAlignment: Text.AlignHCenter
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
