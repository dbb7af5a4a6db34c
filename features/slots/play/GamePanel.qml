import QtQuick
import Casino.Play
import Casino.Ui

/// What a feature shows beside the page while the player plays on. One goes before another comes.
Item {
    id: place

    readonly property GameTeaserPanel panel: loader.item as GameTeaserPanel
    /// The feature whose panel is here or on its way.
    property string shown
    readonly property bool taken: shown !== ""
    /// What the page has to leave free. It stays while one panel makes way for another.
    property real used: 0

    property bool open: false
    property bool closing: false
    readonly property bool prepared: panel !== null && !panel.loading
    readonly property bool failed: loader.status === Loader.Error || (loader.status === Loader.Ready && (panel?.failed ?? true))

    function follow() {
        const wanted = PlayScene.panelTeaser;
        if (taken && wanted.feature === shown && (!panel || panel.teaser.view === wanted.view)) {
            if (panel)
                panel.teaser = wanted;
        } else if (!open || !PlayScene.active) {
            load();
        } else if (!closing) {
            panel.close();
        }
    }
    function load() {
        open = closing = false;
        shown = "";
        loader.source = "";
        shown = PlayScene.panelTeaser.feature;
        if (taken)
            loader.setSource(PlayScene.panel, {teaser: PlayScene.panelTeaser});
        else
            used = 0;
    }
    function goOn() {
        if (failed) {
            PlayScene.giveUpGameTeaser();
        } else if (prepared && !open) {
            open = true;
            panel.parent = place;
            panel.activate();
        }
    }

    onPreparedChanged: settled.restart()
    onFailedChanged: settled.restart()

    // A panel that fails stops loading too: both are known a moment later.
    Timer { id: settled; interval: 0; onTriggered: place.goOn() }
    Binding {
        target: place
        property: "used"
        when: place.open || placeholder.visible
        value: (place.open ? (place.panel?.width ?? 0) * (place.panel?.scale ?? 1) : placeholder.width) + Theme.space.edge
        restoreMode: Binding.RestoreNone
    }
    Binding {
        target: PlayScene
        property: "panelMoves"
        value: place.taken && (!place.open || place.closing)
    }
    Loader {
        id: loader
        asynchronous: true
    }
    GameTeaserLoader {
        id: placeholder
        waiting: place.taken && !place.open
        onDismissed: PlayScene.closeGameTeaser()
    }
    Connections {
        target: PlayScene
        function onPanelChanged() {
            place.follow();
        }
    }
    Connections {
        target: place.panel
        function onClosing() {
            place.closing = true;
        }
        function onClosed() {
            const wanted = PlayScene.panelTeaser;
            const byThePlayer = wanted.feature === place.shown && wanted.view === place.panel.teaser.view;
            place.open = false;
            byThePlayer ? PlayScene.closeGameTeaser() : place.load();
        }
    }
}
