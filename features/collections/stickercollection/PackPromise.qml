import QtQml
import Casino.Stickers
import Casino.Ui

/// What a pack promises, in two lines: "At least 2 with", and so many stars.
QtObject {
    property var reward

    readonly property string kind: reward?.kind ?? ""
    readonly property int stars: StickerLook.starsOf(kind)
    readonly property bool best: kind === "galaxy"
    readonly property string above: Tr.text(
        best ? "sticker.reward_min_new_x" : "sticker.reward_min_with_x",
        {amount: reward?.multiplier || 1}
    )
    readonly property string below: best
        ? Tr.text(reward.multiplier > 1 ? "sticker.stickers" : "sticker.sticker", {count: reward.multiplier})
        : Markup.icon("star").repeat(stars)
}
