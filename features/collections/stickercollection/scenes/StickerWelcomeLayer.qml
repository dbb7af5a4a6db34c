import QtQuick
import Casino.Stickers
import Casino.Ui

/// Where the first stickers are: at the slots.
StagePopup {
    id: scene

    title: Tr.text("sticker.welcome_title")
    text: Tr.text("sticker.welcome_text")
    stage: "stages/forest"
    hero: "stickercollection/graphics/booster/pack-tier-2"
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("sticker.play")
        onClicked: {
            StickerCollection.openLastGame();
            scene.closeScene();
        }
    }
}
