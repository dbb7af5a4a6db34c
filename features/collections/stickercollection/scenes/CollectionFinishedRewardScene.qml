pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// What the full album pays. Then it begins anew.
RewardScene {
    id: scene

    /// They stay while the album begins anew, which has other rewards.
    property var won: []

    title: Tr.text("sticker.your_reward")
    text: StickerCollection.collection.title
    picture: `stickercollection/content/collections/${StickerCollection.season}/logo`
    action: Tr.text("sticker.collect")
    follows: StickerCollection.collecting
    button.interactable: !wayOut.leaves
    onCollected: StickerCollection.collectAlbum()
    Component.onCompleted: won = StickerCollection.collection.rewards

    RewardSpawner { rewards: scene.won; best: scene.won.length === 3 ? 1 : 0 }
    WayOut { id: wayOut; parent: scene }
}
