import QtQuick
import Casino.Stickers
import Casino.Ui

/// A nudge from the backend, with what is nearly done.
SeasonPopup {
    id: scene

    title: Tr.text("sticker.keep_title")
    text: Tr.text("sticker.keep_text")
    tier: "tier-5"
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("sticker.play_now")
        onClicked: {
            StickerCollection.openLastGame();
            scene.closeScene();
        }
    }

    NearlyFullSets { width: parent.width }
}
