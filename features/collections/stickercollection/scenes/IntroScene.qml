import QtQuick
import Casino.Stickers
import Casino.Ui

/// A season begins.
StagePopup {
    id: scene

    title: Tr.text("sticker.intro_title")
    text: Tr.text("sticker.intro_text")
    stage: "stages/sun"
    hero: `stickercollection/content/collections/${StickerCollection.season}/logo`
    ribbon: StickerCollection.collection.title
    perks: [
        {picture: "stickercollection/graphics/booster/pack-tier-4"},
        {picture: "stickercollection/content/sets/forest/set-icon"},
        {picture: "stickercollection/graphics/star-shop/star-box-3"}
    ]
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("sticker.intro_action")
        onClicked: {
            StickerCollection.openWelcomeLayer();
            scene.closeScene();
        }
    }
}
