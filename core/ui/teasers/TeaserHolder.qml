import QtQuick
import Casino.Ui

/// The room of one teaser. Its tile is loaded in the background, and stays as long as it is the same teaser.
Item {
    id: holder

    /// Undefined: none.
    property var teaser
    readonly property TeaserView view: loader.item as TeaserView
    readonly property string key: teaser ? [teaser.feature, teaser.view, JSON.stringify(teaser.parameters)].join() : ""
    /// Tells when a locked tile opens.
    property LockedBubble bubble

    /// There is no tile at the teaser's address.
    signal failed

    function load() {
        const file = key ? ScenesManager.viewAt(teaser.view).toString() : "";
        failure.stop();
        loader.source = "";
        if (file)
            loader.setSource(file, {teaser: teaser, width: width, height: height});
        else if (key)
            failure.restart();
    }

    onKeyChanged: load()
    onTeaserChanged: if (view && teaser?.feature === view.teaser.feature && teaser.view === view.teaser.view) view.teaser = teaser

    Plate {
        id: placeholder
        look: "card"
        anchors.fill: parent
        opacity: 0.4
        visible: loader.status === Loader.Loading && !patience.running
    }
    Timer {
        id: patience
        interval: 200
        running: loader.status === Loader.Loading
    }
    // Whoever hears of it may remove the holder, so not while that is being made.
    Timer { id: failure; interval: 0; onTriggered: holder.failed() }
    Loader {
        id: loader
        anchors.fill: parent
        asynchronous: true
        onStatusChanged: if (status === Loader.Error) failure.restart()
        onLoaded: {
            if (item instanceof TeaserView)
                (item as TeaserView).teaser = holder.teaser;
            else
                failure.restart();
        }
    }
    Connections {
        target: holder.view
        function onTapped() {
            if (holder.view?.locked)
                holder.bubble?.showAt(holder.view);
        }
    }
}
