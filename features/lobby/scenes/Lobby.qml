import QtQuick
import Casino.Framework
import Casino.GameList
import Casino.Lobby
import Casino.Ui

/// Where the player chooses a game. It stays alive while one is played.
Scene {
    id: scene

    readonly property bool isHere: shown

    Component.onCompleted: Lobby.refresh()
    onIsHereChanged: if (isHere) Lobby.refresh()

    Connections {
        target: Clusters
        function onCategoryWanted(name: string) {
            games.scrollToCategory(name, 1000);
        }
    }
    Scenery {
        view: Scenery.Room
        anchors.fill: parent
    }
    GameListView {
        id: games
        arrangement: Lobby.isGrid ? GameList.Blocks : GameList.Row
        categories: Lobby.categories
        y: Lobby.isGrid ? 0 : features.count > 0 ? features.y + features.height + 8 : topBar.height + 12
        width: scene.width
        height: scene.height - (Lobby.isGrid ? 0 : bottomBar.height + 12) - y
        lead: LobbyLead {
            visible: Lobby.isGrid
            width: parent?.width ?? 0
            room: topBar.height
        }
    }
    StillBar {
        still: games.isScrolling
        width: scene.width
        height: features.y + features.height + 8

        TeaserList {
            id: features
            type: TeaserType.Lobby
            orientation: ListView.Horizontal
            visible: !Lobby.isGrid
            x: Theme.space.edge + Stage.notch
            y: topBar.height + 14
            width: scene.width - x
            height: 100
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
    }
    StillBar {
        still: games.isScrolling
        visible: !Lobby.isGrid
        y: scene.height - height
        width: scene.width
        height: bottomBar.height

        BottomBar {
            id: bottomBar
            width: scene.width
            onHomeClicked: {
                games.scrollToStart();
                Lobby.noticeHome();
            }
            onFavoritesClicked: games.scrollToCategory("favorite", 1000)
        }
    }
}
