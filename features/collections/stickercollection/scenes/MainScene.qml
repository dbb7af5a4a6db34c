pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// The open album: a badge for each set, and beside it what the full album pays.
FeatureScene {
    id: album

    readonly property stickerCollectionObject collection: StickerCollection.collection
    readonly property string look: `stickercollection/content/collections/${StickerCollection.season}/`
    readonly property int perPage: collection.totalSets > 12 ? 6 : Math.max(1, Math.ceil(collection.totalSets / 2))

    function goBack() {
        if (drawer.isOpen)
            drawer.close();
        else
            closeScene();
    }

    title: collection.title
    titleWidth: Math.min(width * 0.4, width - 716 - 2 * Stage.notch) // beside all that stands in the bar
    backdrop: look + "backdrop"
    floats: true
    until: collection.end
    help: "stickercollection/scenes/helpscene"
    header: Row {
        anchors.right: parent.right
        y: 12
        height: Theme.measure.close
        spacing: Theme.space.tile

        TimeLeft { visible: !season.running; y: 2; height: parent.height - 2 * y; size: Theme.size.tile; text: Tr.text("sticker.ended") }
        StarWallet { canGetMore: true; anchors.verticalCenter: parent.verticalCenter }
        IconButton {
            icon: "stickercollection/graphics/common/history"
            name: Tr.text("sticker.history")
            onClicked: drawer.open()
        }
        IconButton {
            icon: "stickercollection/graphics/common/btn-sound-" + (StickerCollection.audio.muted ? "off" : "on")
            name: Tr.text(StickerCollection.audio.muted ? "sticker.sound_on" : "sticker.sound_off")
            onClicked: StickerCollection.audio.muted = !StickerCollection.audio.muted
        }
    }
    world: [
        SkinableImage { x: 14; y: 86; address: album.look + "book" },
        Flickable {
            id: pages
            enabled: drawer.out === 0
            x: 38
            y: 116
            width: 836
            height: 552
            contentWidth: Math.ceil(album.collection.totalSets / album.perPage) * 418
            interactive: contentWidth > width + 1
            clip: interactive
            flickableDirection: Flickable.HorizontalFlick
            boundsBehavior: Flickable.StopAtBounds

            Repeater {
                model: RecordModel { records: album.collection.setOverviews; key: "slug" }

                SetTile {
                    readonly property int place: index % album.perPage
                    readonly property int page: Math.floor(index / album.perPage)
                    // The last one of an odd number stands in the middle.
                    readonly property bool alone: place % 2 === 0
                        && (place === album.perPage - 1 || index === album.collection.totalSets - 1)

                    required record
                    required index
                    x: page * 418 + (alone ? 111 : 11 + (place % 2) * 200)
                    y: 6 + Math.floor(place / 2) * 182
                }
            }
        },
        IconButton {
            x: 836
            y: 356
            visible: hint.due && pages.interactive && !pages.atXEnd
            glyph: "next"
            name: Tr.text("sticker.more")
            onClicked: pages.flick(-1500, 0)

            Timer { id: hint; property bool due: false; interval: 2000; running: true; onTriggered: hint.due = true }
        },
        PrizeCardOfAlbum { x: 910; y: 88; enabled: drawer.out === 0 }
    ]

    Countdown { id: season; until: album.collection.end }
    HistoryDrawer { id: drawer }
    Jukebox {
        id: sounds
        associatedFeature: StickerCollection.name

        Track { name: "album"; address: "stickercollection/sounds/album"; channel: AudioChannels.Music; loop: true; volume: 0.5 }
    }
    Component.onCompleted: sounds.playTrack("album")
}
