pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// What the full album pays. Then it begins anew.
RewardScene {
    id: scene

    /// The rewards stay while the album begins anew, which has others.
    property var won: []
    /// Only the next album couldn't be opened.
    property bool paid: false

    title: Tr.text("sticker.your_reward")
    text: paid ? Tr.text("sticker.next_failed") : StickerCollection.collection.title
    picture: `stickercollection/content/collections/${StickerCollection.season}/logo`
    action: Tr.text(paid ? "div.try_again" : "sticker.collect")
    follows: StickerCollection.collecting
    onCollected: StickerCollection.collectAlbum()
    onClosing: StickerScenes.playCloseSound()
    Component.onCompleted: won = StickerCollection.collection.rewards

    Connections {
        target: StickerCollection.collecting

        function onFailed() { scene.paid = StickerCollection.collection.isFinished; }
    }
    RewardSpawner { rewards: scene.paid ? [] : scene.won; best: scene.won.length === 3 ? 1 : 0 }
}
