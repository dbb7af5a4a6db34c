import QtQuick
import Casino.Play
import Casino.Ui

/// What a feature shows beside the page while the player plays on. One goes before another comes.
Item {
    id: place

    readonly property GameTeaserPanel panel: loader.item as GameTeaserPanel
    readonly property bool taken: panel !== null
    /// What the panel leaves for the page.
    readonly property rect room: panel ? panel.webViewArea : Qt.rect(0, 0, width, height)

    property string shown

    function load() {
        loader.source = "";
        shown = PlayScene.hasPanel ? PlayScene.panelTeaser.feature : "";
        if (shown)
            loader.setSource(PlayScene.panel, {teaser: PlayScene.panelTeaser});
    }

    Loader {
        id: loader
        onLoaded: {
            place.panel.parent = place;
            place.panel.activate();
        }
    }
    Connections {
        target: PlayScene
        function onPanelChanged() {
            if (place.panel)
                place.panel.close();
            else
                place.load();
        }
    }
    Connections {
        target: place.panel
        function onClosed() {
            // By the player's hand
            if (PlayScene.panelTeaser.feature === place.shown)
                PlayScene.closeGameTeaser();
            place.load();
        }
    }
}
