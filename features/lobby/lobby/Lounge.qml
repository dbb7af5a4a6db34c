import QtQuick
import Casino.GameList
import Casino.Lobby
import Casino.Ui

/// The games that are kept for highrollers.
Item {
    Glow {
        anchors.horizontalCenter: parent.horizontalCenter
        y: -height / 2
        width: parent.width
        height: 480
        color: Theme.color.glowValue
        opacity: 0.5
    }
    Lettering {
        id: title
        text: Theme.buttonText(Tr.text("lobby.lounge_title"))
        size: Theme.size.screen
        anchors.horizontalCenter: parent.horizontalCenter
        y: 12
        width: Math.min(implicitWidth, parent.width - 200)
    }
    GameListView {
        arrangement: Lobby.isGrid ? GameList.Blocks : GameList.Row
        categories: Lobby.lounge
        closes: false
        y: title.y + title.height
        width: parent.width
        height: parent.height - y - (Lobby.isGrid ? 0 : 12)
        clip: Lobby.isGrid
    }
}
