pragma ComponentBehavior: Bound

import QtQuick
import Casino.FeatureBar
import Casino.Framework
import Casino.JourneyWorlds
import Casino.Lobby
import Casino.SideMenu
import Casino.Ui

/// The worlds of the journey as the player's home, with the games in a drawer and the lounge above them.
Scene {
    id: scene

    readonly property bool isHere: shown
    /// The world's own start takes care of the first time.
    property bool wasAway: false
    readonly property bool isMapCovered: menu.isOpen || Lobby.inLounge

    /// Out of the drawer, the lounge and a world, and from the sea of all worlds out of the app.
    function goBack() {
        if (Lobby.inLounge)
            Lobby.goBack();
        else if (menu.isOpen)
            menu.collapse(false);
        else
            screen.goBack();
    }

    undisturbed: Lobby.arriving || (isHere && screen.entering)
    Keys.onEscapePressed: goBack()
    Keys.onBackPressed: goBack()

    onIsMapCoveredChanged: JourneyGuide.coverHome(isMapCovered)
    onIsHereChanged: {
        Lobby.setHere(isHere);
        if (isHere && wasAway && !led.running)
            screen.comeBack("");
        wasAway = true;
    }

    /// Somebody leads the player to a view: he stays there, whatever closes on the way.
    Timer { id: led; interval: 2000 }
    WorldScreen {
        id: screen
        visible: !Lobby.inLounge
        anchors.fill: parent
        closable: false
        headTop: topBar.height + (garland.count > 0 ? 26 : 0)
        onFinishedByPlayer: Lobby.goBack()
    }
    SlotMenu {
        id: menu
        visible: !Lobby.inLounge
        categories: Lobby.blocks
        covered: topBar.height
        lead: [
            LobbyLead { width: parent?.width ?? 0; topPadding: Theme.space.tile },
            NoGames { width: parent?.width ?? 0 }
        ]
    }
    Loader {
        active: Lobby.inLounge
        anchors.fill: parent
        anchors.topMargin: topBar.height
        source: ScenesManager.viewAt("highroller/lounge")
    }
    TopBar {
        id: topBar
        width: scene.width
        buttons: [
            IconButton {
                visible: Lobby.hasLounge
                icon: Lobby.inLounge ? "icons/home" : "icons/crown"
                name: Tr.text(Lobby.inLounge ? "highroller.highroller_normal" : "highroller.highroller_lobby")
                onClicked: Lobby.inLounge = !Lobby.inLounge
            },
            EventsButton { },
            SearchButton { visible: !topBar.narrow } // the menu has it too
        ]
    }
    Place {
        id: garland
        name: "lobby decoration"
        given: ({floorHeight: 0})
        viewWidth: scene.width
        viewHeight: scene.height
    }
    Connections {
        target: Clusters
        function onCategoryWanted(name: string) {
            Lobby.inLounge = false;
            menu.expand();
            menu.scrollToCategory(name);
        }
    }
    Connections {
        target: BaseScenes
        function onLobbyWanted(parameter: var) {
            if (!parameter.goto)
                return;
            Lobby.inLounge = false;
            menu.collapse(false);
            led.restart();
            screen.comeBack(parameter.goto);
        }
    }
    Connections {
        target: ScenesManager
        function onSceneRemoved(address: string) {
            if (scene.isHere && !led.running && address.startsWith("journeyworlds"))
                screen.comeBack("");
        }
    }
}
