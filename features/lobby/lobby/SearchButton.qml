import QtQuick
import Casino.Tutorial
import Casino.Ui

/// Opens the search. Who comes home from a game for the first time is shown it.
IconButton {
    id: search

    icon: "icons/search"
    name: Tr.text("lobby.search")
    onClicked: ScenesManager.showOverlayScene("lobbygamesearch/lobbygamesearch")

    ObjectTutorial {
        id: searchTutorial
        playerPrefsKey: "tutorial-search"
        slug: "search"
        startDelay: 0.5
        onTap: search.clicked()
    }
    Connections { target: TutorialStory; function onCameHome() { searchTutorial.play(); } }
}
