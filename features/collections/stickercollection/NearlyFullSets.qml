pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// The sets that miss the fewest stickers, for a popup that leads to more of them.
Row {
    id: row

    spacing: Theme.space.tile

    Repeater {
        id: tiles
        model: RecordModel { records: StickerCollection.collection.nearlyFullSets; key: "slug" }

        Plate {
            id: tile

            required property setMinimalObject record

            look: "card"
            width: Math.min(200, (row.width - 2 * row.spacing) / 3)
            height: 196

            Glow { anchors.centerIn: badge; width: 150; height: width; color: Theme.color.art; opacity: 0.5 }
            SkinableImage {
                id: badge
                x: (tile.width - width) / 2
                y: 10
                width: 92
                height: 92
                address: StickerLook.art(tile.record.setIconAddress)
            }
            Caption {
                x: 8
                y: 104
                width: tile.width - 16
                height: 30
                text: tile.record.title
                elides: true
                size: Theme.size.text
                family: Theme.font.display
                color: Ink.main
            }
            ProgressBar { x: 14; y: 138; width: tile.width - 28; height: 16; progress: tile.record.progress }
            Caption {
                x: 8
                y: 160
                width: tile.width - 16
                height: 28
                text: tile.record.count
                size: Theme.size.tile
                family: Theme.font.display
                color: Ink.value
            }
        }
    }
}
