pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// What a full set pays.
RewardScene {
    id: scene

    readonly property setObject full: StickerCollection.setIn(parameter.set)

    needs: ["set"]
    title: Tr.text("sticker.your_reward")
    text: full.title
    picture: StickerLook.art(full.setIconAddress)
    action: Tr.text("sticker.collect")
    follows: StickerCollection.collecting
    onCollected: StickerCollection.collectSet(full)
    onClosing: StickerScenes.playCloseSound()

    RewardSpawner { rewards: scene.full.rewards; best: scene.full.rewards.length === 3 ? 1 : 0 }
}
