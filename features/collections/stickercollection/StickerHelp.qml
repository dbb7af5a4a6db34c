import QtQuick
import Casino.Stickers
import Casino.Ui

HelpScene {
    mood: "rose"
    steps: [
        {picture: "icons/cherries", text: Tr.text("sticker.help_play")},
        {picture: "stickercollection/graphics/booster/pack-tier-4", text: Tr.text("sticker.help_cut")},
        {picture: "stickercollection/content/sets/forest/set-icon", text: Tr.text("sticker.help_fill")},
        {picture: "stickercollection/graphics/common/icon-star", text: Tr.text("sticker.help_spare")},
        {picture: "stickercollection/graphics/star-shop/star-box-3", text: Tr.text("sticker.help_shop")},
        {picture: "rewards/wild-sticker", text: Tr.text("sticker.help_wild")}
    ]
    numbered: false
    Component.onCompleted: StickerScenes.playOpenSound()
}
