pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// What a pack holds, and its chances.
PopupScene {
    id: scene

    readonly property var details: StickerLook.packDetailsIn(parameter.stickerPackReward)

    needs: ["stickerPackReward"]
    panelWidth: 860
    title: Tr.text("sticker.pack_details")
    Component.onCompleted: {
        StickerScenes.playOpenSound(); // offers open it, too
        StickerCollection.showDropRates(details.tier);
    }
    onClosing: StickerScenes.playCloseSound()

    Item {
        width: parent.width
        height: 430

        PackPicture { width: 250; height: 350; tier: scene.details.tier }
        Badge { x: 204; y: -4; kind: Badge.Best; size: 26; text: scene.details.stickers }
        Paragraph {
            x: 276
            width: parent.width - x
            font.pixelSize: Theme.size.tile
            color: Ink.main
            text: (scene.details.stickers ? Markup.trusted("<b>")
                + Tr.text("sticker.pack-info-desc-amount", {amount: scene.details.stickers})
                + Markup.trusted("</b><br>") : "")
                + (scene.details.key ? Tr.text(scene.details.key, scene.details.values) : "")
                + (scene.details.stars > 0 ? Markup.trusted("<br>") + Markup.icon("star").repeat(scene.details.stars) : "")
        }
        LoadingView {
            x: 276
            y: 122
            width: parent.width - x
            height: 306
            loading: StickerCollection.rating
            rows: false

            DropRates {
                title: Tr.text("sticker.chances_ordinary")
                rates: StickerCollection.dropRates.ordinary
                width: parent.width / 2 - 8
            }
            DropRates {
                title: Tr.text("sticker.chances_golden")
                rates: StickerCollection.dropRates.golden
                x: parent.width / 2 + 8
                width: parent.width / 2 - 8
            }
        }
    }
}
