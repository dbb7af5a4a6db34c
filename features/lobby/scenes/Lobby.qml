import QtQuick
import Casino.GameList
import Casino.Lobby
import Casino.Ui

/// Where the player chooses a game. It stays alive while one is played.
Scene {
    id: scene

    Component.onCompleted: Lobby.refreshLayout()
    onVisibleChanged: if (visible) Lobby.refreshLayout()

    Scenery {
        view: Scenery.Room
        anchors.fill: parent
    }
    GameListView {
        id: games
        arrangement: Lobby.isGrid ? GameList.Blocks : GameList.Row
        categories: Lobby.categories
        y: topBar.height + (Lobby.isGrid ? 0 : 12)
        width: scene.width
        height: (Lobby.isGrid ? scene.height : bottomBar.y - 12) - y
    }
    TopBar {
        id: topBar
        width: scene.width
        buttons: IconButton {
            icon: "icons/search"
            name: Tr.text("lobby.search")
            onClicked: ScenesManager.showOverlayScene("lobbygamesearch/LobbyGameSearch")
        }
    }
    BottomBar {
        id: bottomBar
        visible: !Lobby.isGrid
        y: scene.height - height
        width: scene.width
        onHomeClicked: games.scrollToStart()
        onFavoritesClicked: games.scrollToCategory("favorite", 1000)
    }
}
