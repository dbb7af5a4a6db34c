pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// What the player has collected in the season that ended last.
SeasonPopup {
    id: scene

    readonly property stickerSeasonEnd ended: StickerCollection.collection.collectionEndStats
    readonly property stickerSeasonStats stats: ended.endStatsObject

    title: Tr.text("sticker.season_end", {title: ended.title || StickerCollection.collection.title})
    text: Tr.text("sticker.season_end_text")
    season: StickerLook.seasonOf(ended.theme)
    hero: `stickercollection/content/collections/${season}/logo`
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("sticker.got_it")
        onClicked: scene.closeScene()
    }

    Repeater {
        model: [
            {
                icon: "stickercollection/content/sets/_fallback/set-icon",
                name: "sticker.sets",
                text: `${scene.stats.setsCollected}/${scene.stats.setsTotal}`,
                done: scene.stats.setsTotal > 0 && scene.stats.setsCollected === scene.stats.setsTotal
            },
            {
                icon: "stickercollection/graphics/booster/pack-tier-3",
                name: "sticker.on_pack",
                text: `${scene.stats.stickersCollected}/${scene.stats.stickersTotal}`,
                done: scene.stats.stickersTotal > 0 && scene.stats.stickersCollected === scene.stats.stickersTotal
            },
            {
                icon: "stickercollection/graphics/common/icon-star",
                name: "sticker.stars",
                text: Format.toChipString(scene.stats.stars),
                done: false
            }
        ]

        Plate {
            id: line

            required property var modelData

            look: "row"
            width: parent.width
            height: 58

            SkinableImage { x: 12; y: 6; width: 46; height: 46; address: line.modelData.icon }
            Label { x: 70; width: 160; anchors.verticalCenter: parent.verticalCenter; text: Tr.text(line.modelData.name) }
            Amount { x: line.width - width - 60; anchors.verticalCenter: parent.verticalCenter; text: line.modelData.text }
            Tick { visible: line.modelData.done; x: line.width - 48; y: 13 }
        }
    }
}
