import QtQuick
import Casino.Stickers
import Casino.Ui

/// Wild stickers: each fills one gap of the player's choice.
SeasonPopup {
    id: scene

    readonly property int count: Number(parameter.count ?? 1)

    needs: ["count"]
    title: Tr.text("sticker.wild")
    text: count > 1 ? Tr.text("sticker.got_wild_stickers", {amount: count}) : Tr.text("sticker.got_wild_sticker")
    actors: [
        Sticker {
            x: 59
            y: 88
            badges: true
            record: StickerCollection.wildSticker
        },
        Badge { visible: scene.count > 1; x: 226; y: 138; kind: Badge.Best; size: 32; text: scene.count }
    ]
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("sticker.choose_now")
        onClicked: {
            StickerScenes.open("wildstickertradescene");
            scene.closeScene();
        }
    }

    NearlyFullSets { width: parent.width }
}
