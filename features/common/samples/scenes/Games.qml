import QtQuick
import Casino.Lobby
import Casino.SideMenu
import Casino.Ui

/// The drawer with the games, over a world.
FeatureScene {
    id: scene

    backdrop: "gallery/dawn"

    DefaultButton {
        anchors { right: parent.right; bottom: parent.bottom }
        text: Tr.text("lobby.category_sea")
        onClicked: games.scrollToCategory("sea")
    }
    SlotMenu {
        id: games
        parent: scene
        z: 1
        categories: Lobby.categories
    }
}
