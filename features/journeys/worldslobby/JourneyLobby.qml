import QtQuick
import Casino.FeatureBar
import Casino.Framework
import Casino.JourneyWorlds
import Casino.Lobby
import Casino.SideMenu
import Casino.Ui

/// The worlds of the journey as the player's home, with the games in a drawer.
Scene {
    id: scene

    readonly property bool isHere: shown
    /// The world's own start takes care of the first time.
    property bool wasAway: false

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
        anchors.fill: parent
        closable: false
        headTop: topBar.height + (garland.count > 0 ? 26 : 0)
    }
    SlotMenu {
        id: menu
        categories: Lobby.blocks
        covered: topBar.height
    }
    TopBar {
        id: topBar
        width: scene.width
        buttons: [
            EventsButton { },
            IconButton {
                icon: "icons/search"
                name: Tr.text("lobby.search")
                onClicked: ScenesManager.showOverlayScene("lobbygamesearch/lobbygamesearch")
            }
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
            menu.expand();
            menu.scrollToCategory(name);
        }
    }
    Connections {
        target: BaseScenes
        function onLobbyWanted(parameter: var) {
            if (!parameter.goto)
                return;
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
