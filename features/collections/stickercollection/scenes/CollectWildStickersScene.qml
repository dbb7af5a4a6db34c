import QtQuick
import Casino.Stickers
import Casino.Ui

/// The sticker that a wild one has turned into.
RewardScene {
    id: scene

    readonly property stickerObject record: StickerCollection.stickerIn(parameter.stickerObject)

    needs: ["stickerObject"]
    title: Tr.text("sticker.great")
    text: Tr.text("sticker.you_have", {"sticker-name": record.title})
    picture: "rewards/wild-sticker"
    action: Tr.text("sticker.got_it")
    onCollected: {
        StickerCollection.playCloseSound();
        closeScene();
    }

    Sticker { width: 158; record: scene.record; badges: true; y: 4 }
}
