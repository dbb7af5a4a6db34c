import QtQuick
import Casino.Stickers
import Casino.Ui

/// A nudge from the backend.
StagePopup {
    id: scene

    title: Tr.text("sticker.keep_title")
    text: Tr.text("sticker.keep_text")
    stage: "stages/violet"
    hero: "stickercollection/graphics/booster/pack-tier-5"
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("sticker.play_now")
        onClicked: {
            StickerCollection.openLastGame();
            scene.closeScene();
        }
    }
}
