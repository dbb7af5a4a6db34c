pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// The sets of the album, page by page. It begins at the one that was tapped.
FeatureScene {
    id: scene

    readonly property stickerCollectionObject collection: StickerCollection.collection
    readonly property int first: Math.max(0, collection.indexOf(String(parameter.setSlug ?? "")))

    /// Another season has other sets, and another round other stickers.
    readonly property string run: collection.run

    function read() {
        StickerCollection.readSet(collection.setOverviews[pages.currentIndex]?.slug ?? "");
    }

    title: collection.title
    backdrop: `stickercollection/content/collections/${StickerCollection.season}/backdrop`
    floats: true
    until: collection.end
    help: "stickercollection/scenes/helpscene"
    header: StarWallet { canGetMore: true; anchors.right: parent.right; y: 15 }
    world: ListView {
        id: pages

        property bool ready: false

        width: 1280
        height: 720
        orientation: ListView.Horizontal
        snapMode: ListView.SnapOneItem
        highlightRangeMode: ListView.StrictlyEnforceRange
        highlightMoveDuration: 300
        preferredHighlightBegin: 0
        preferredHighlightEnd: width
        boundsBehavior: Flickable.DragOverBounds
        cacheBuffer: 1280
        model: RecordModel { records: scene.collection.setOverviews; key: "slug" }
        delegate: SetPage {
            total: pages.count
            onTurned: step => pages.currentIndex = Math.max(0, Math.min(pages.count - 1, index + step))
        }
        onCurrentIndexChanged: {
            if (!ready)
                return;
            Sounds.playOneShot("stickercollection/sounds/page", AudioChannels.SFX, 1, 1, StickerCollection.name);
            scene.read();
        }
        Component.onCompleted: {
            positionViewAtIndex(scene.first, ListView.SnapPosition);
            currentIndex = scene.first;
            StickerCollection.beginReading();
            scene.read();
            ready = true;
        }
    }

    onRunChanged: if (pages.ready) later.start()
    onClosing: StickerScenes.playCloseSound()

    // When the pages have followed, it begins at the first one. The view names the page that it shows
    // the current one, so it has to be there before.
    Timer {
        id: later
        interval: 0
        onTriggered: {
            pages.positionViewAtIndex(0, ListView.SnapPosition);
            if (pages.currentIndex === 0)
                scene.read();
            else
                pages.currentIndex = 0;
        }
    }
}
