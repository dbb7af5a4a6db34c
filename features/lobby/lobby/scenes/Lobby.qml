import QtQuick
import Casino.FeatureBar
import Casino.Framework
import Casino.GameList
import Casino.Lobby
import Casino.Ui

/// Where the player chooses a game. It stays alive while one is played.
Scene {
    id: scene

    readonly property bool isHere: shown

    function showCategory(name: string) {
        Lobby.inLounge = false;
        games.scrollToCategory(name, 1000);
    }
    function goHome() {
        Lobby.inLounge = false;
        games.closeAll();
        games.scrollToStart();
        Lobby.noticeHome();
    }

    undisturbed: Lobby.arriving
    Keys.onEscapePressed: Lobby.goBack()
    Keys.onBackPressed: Lobby.goBack()

    onIsHereChanged: Lobby.setHere(isHere) // also at the beginning
    Component.onCompleted: (Lobby.inLounge ? lounge : lobby).activate(true)

    Connections {
        target: Clusters
        function onCategoryWanted(name: string) {
            scene.showCategory(name);
        }
    }
    Connections {
        target: Lobby
        function onViewChanged() {
            (Lobby.inLounge ? lounge : lobby).activate();
        }
    }
    Scenery {
        view: Scenery.Room
        anchors.fill: parent
    }
    SwitchViews {
        anchors.fill: parent

        SwitchView {
            id: lobby
            name: "lobby"

            GameListView {
                id: games
                arrangement: Lobby.isGrid ? GameList.Blocks : GameList.Row
                categories: Lobby.categories
                covered: Lobby.isGrid ? topBar.height : 0
                y: Lobby.isGrid ? 0 : features.count > 0 ? features.y + features.height + 8 : topBar.height + 12
                width: scene.width
                height: scene.height - (Lobby.isGrid ? 0 : bottomBar.height + 12) - y
                lead: Loader {
                    id: lead
                    active: Lobby.isGrid
                    visible: active
                    width: parent?.width ?? 0
                    sourceComponent: LobbyLead { }
                }
            }
            NoGames { anchors.centerIn: games }
        }
        SwitchView {
            id: lounge
            name: "highroller"

            Loader {
                active: lounge.visible
                anchors.fill: parent
                anchors.topMargin: topBar.height
                anchors.bottomMargin: Lobby.isGrid ? 0 : bottomBar.height
                source: ScenesManager.viewAt("highroller/lounge")
            }
        }
    }
    Plate {
        look: "bar"
        visible: Lobby.isGrid
        opacity: games.atYBeginning || Lobby.inLounge ? 0 : 1
        width: scene.width
        height: topBar.height

        Behavior on opacity { NumberAnimation { duration: Theme.motion.tab } }
    }
    TopBar {
        id: topBar

        /// The lounge and the way back from it share a place, or there were none for the shop.
        readonly property bool full: Lobby.hasLounge && width < 1400

        width: scene.width
        buttons: [
            Row {
                Place { name: "lobby top bar" }
            },
            IconButton {
                visible: Lobby.isGrid && (Lobby.inLounge || !topBar.full)
                icon: "icons/home"
                name: Tr.text("lobby.home")
                onClicked: scene.goHome()
            },
            IconButton {
                visible: Lobby.isGrid && Lobby.hasLounge && !(Lobby.inLounge && topBar.full)
                icon: "icons/crown"
                name: Tr.text("highroller.highroller_lobby")
                onClicked: Lobby.inLounge = true
            },
            EventsButton { visible: Lobby.isGrid },
            SearchButton { visible: !(Lobby.isGrid && topBar.narrow) } // the menu has it too
        ]
    }
    Loader {
        id: features

        readonly property int count: (item as TeaserRow)?.count ?? 0

        active: !Lobby.isGrid
        visible: !Lobby.inLounge
        x: Theme.space.edge + Stage.notch
        y: topBar.height + 14
        width: scene.width - 2 * x
        sourceComponent: TeaserRow { }
    }
    BottomBar {
        id: bottomBar
        visible: !Lobby.isGrid
        y: scene.height - height
        width: scene.width
        onHomeClicked: scene.goHome()
        onLoungeClicked: Lobby.inLounge = true
        onFavoritesClicked: scene.showCategory("favorite")
    }
    Place {
        name: "lobby decoration"
        given: ({floorHeight: bottomBar.visible ? bottomBar.height : 0})
        viewWidth: scene.width
        viewHeight: scene.height
    }
    FeaturesButton {
        shown: !Lobby.inLounge && !games.isLeadInView && ((lead.item as LobbyLead)?.hasFeatures ?? false)
        onClicked: games.scrollToStart()
    }
}
