import QtQuick
import Casino.Stickers
import Casino.Ui

/// Where the first stickers are: at the slots.
SeasonPopup {
    id: scene

    title: Tr.text("sticker.welcome_title")
    text: Tr.text("sticker.welcome_text")
    tier: "tier-2"
    perks: [
        {picture: "icons/cherries", text: Tr.text("sticker.step_play")},
        {picture: "stickercollection/scissors", text: Tr.text("sticker.step_cut")},
        {
            picture: StickerLook.art(StickerCollection.collection.setOverviews[0]?.setIconAddress ?? ""),
            text: Tr.text("sticker.step_fill")
        }
    ]
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("sticker.play")
        onClicked: {
            StickerCollection.openLastGame();
            scene.closeScene();
        }
    }
}
