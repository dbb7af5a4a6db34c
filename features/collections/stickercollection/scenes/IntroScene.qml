import QtQuick
import Casino.Stickers
import Casino.Ui

/// A season begins.
SeasonPopup {
    id: scene

    /// Who has played before this came may have opened the first pack already.
    readonly property bool begun: Array.from(StickerCollection.collection.setOverviews).some(set => set.owned > 0)

    // Its turn may come late.
    Component.onCompleted: if (parameter.whileNew && !StickerCollection.collection.tutorials.showWelcomeLayer) closeScene()

    title: Tr.text("sticker.intro_title")
    text: Tr.text("sticker.intro_text")
    hero: `stickercollection/content/collections/${StickerCollection.season}/logo`
    ribbon: StickerCollection.collection.title
    perks: [
        {picture: "stickercollection/graphics/booster/pack-tier-4", text: Tr.text("sticker.on_pack")},
        {picture: StickerLook.art(StickerCollection.collection.setOverviews[0]?.setIconAddress ?? ""), text: Tr.text("sticker.sets")},
        {picture: "stickercollection/graphics/star-shop/star-box-3", text: Tr.text("sticker.stars")}
    ]
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text(scene.begun ? "sticker.intro_action" : "div.next")
        onClicked: {
            if (scene.begun)
                StickerCollection.openMainScene();
            else
                StickerScenes.open("stickerwelcomelayer");
            scene.closeScene();
        }
    }
}
