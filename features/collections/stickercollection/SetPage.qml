pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// One set: its stickers and the gaps of those that are missing, and beside them what the full set pays.
Item {
    id: page

    required property setMinimalObject record
    required property int index
    property int total
    readonly property bool isRead: StickerCollection.sets.has(record.slug)
    readonly property setObject full: StickerCollection.sets.of(record.slug)
    readonly property string look: `stickercollection/content/collections/${StickerCollection.season}/`
    readonly property var colors: AssetManager.palette("stickercollection")
    readonly property int columns: full.stickers.length > 10 ? Math.ceil(full.stickers.length / 2) : 5
    /// The second row has fewer, and stands in the middle below the first.
    readonly property real indent: Math.max(0, 2 * columns - full.stickers.length) / 2
    readonly property real titleLeft: index > 0 ? 98 : 32

    signal turned(step: int)

    width: 1280
    height: 720

    SkinableImage {
        x: 18
        y: 88
        address: page.look + "page"

        IconButton {
            x: 26
            y: 20
            visible: page.index > 0
            glyph: "back"
            name: Tr.text("sticker.previous_set")
            onClicked: page.turned(-1)
        }
        IconButton {
            x: 806
            y: 20
            visible: page.index < page.total - 1
            glyph: "next"
            name: Tr.text("sticker.next_set")
            onClicked: page.turned(1)
        }
        Headline {
            x: page.titleLeft
            y: 18
            width: 400 - x
            font.pixelSize: Theme.size.amount
            text: page.record.title
            color: page.colors.main
            wrapMode: Text.NoWrap
        }
        Caption {
            x: page.titleLeft
            y: 54
            width: Math.min(implicitWidth, 300)
            height: 22
            text: Tr.text("sticker.set_of", {number: page.index + 1, total: page.total})
            size: 17
            family: Theme.font.text
            color: page.colors.soft
        }
        ProgressBar { x: 430; y: 36; width: 240; height: 22; progress: page.record.progress }
        Caption {
            x: 684
            y: 28
            width: 100
            height: 38
            text: page.record.count
            size: 27
            family: Theme.font.display
            color: page.colors.value
        }
        Strip {
            x: 16
            y: 84
            width: 852
            height: 512

            Item {
                width: 168 * page.columns + 10
                height: 512

                Repeater {
                    model: RecordModel { records: page.full.stickers; key: "slug" }

                    StickerButton {
                        required record
                        required property int index
                        readonly property bool below: index >= page.columns

                        x: 14 + 168 * (index % page.columns + (below ? page.indent : 0))
                        y: below ? 277 : 30
                        width: 150
                        gaps: true
                        onClicked: StickerCollection.showSticker(record)
                    }
                }
            }
        }
        LoadingView {
            visible: !page.isRead
            x: 130
            y: 180
            width: 620
            height: 300
            loading: StickerCollection.reading
            rows: false
        }
    }
    SkinableImage {
        x: 916
        y: 92
        address: StickerLook.art(page.record.infoBoxAddress)

        SkinableImage {
            x: (340 - width) / 2
            y: prizes.crowded ? 20 : 32
            width: prizes.crowded ? 140 : 230
            height: width
            address: StickerLook.art(page.record.setIconAddress)
        }
        Label {
            x: 20
            y: prizes.crowded ? 162 : 276
            width: 300
            height: 60
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
            font.family: Theme.font.display
            font.pixelSize: Theme.size.amount
            text: Tr.text(page.record.finished ? "sticker.finished" : "sticker.finish_set")
            color: page.record.finished ? Theme.inkOn("well").done : page.colors.main
        }
        Tick { visible: page.record.finished; x: 95; y: 376; width: 150; height: 150 }
        RewardGrid {
            id: prizes

            /// Then the picture makes room for a third row.
            readonly property bool crowded: !page.record.finished && rewards.length > 6

            visible: !page.record.finished
            x: 18
            y: crowded ? 228 : 350
            width: 304
            height: 578 - y
            rows: crowded ? 3 : rewards.length > most ? 2 : 1
            rewards: RewardHelper.of(page.full.rewards)
        }
    }
}
