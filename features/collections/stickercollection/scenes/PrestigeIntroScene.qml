import QtQuick
import Casino.Stickers
import Casino.Ui

/// The full album begins anew, for greater rewards.
SeasonPopup {
    id: scene

    title: Tr.text("sticker.prestige_title")
    text: Tr.text("sticker.prestige_text")
    hero: "icons/crown"
    rewards: RewardHelper.of(StickerCollection.collection.rewards)
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("sticker.got_it")
        onClicked: scene.closeScene()
    }
}
