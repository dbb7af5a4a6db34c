import QtQuick
import Casino.Stickers
import Casino.Ui

/// One kind of pack among others: how many stickers it holds, and what it promises. A tap tells more.
Plate {
    id: card

    required property var modelData
    readonly property string kind: modelData.kind
    readonly property int stars: StickerLook.starsOf(kind)
    readonly property bool best: kind === "galaxy"

    look: best ? "best" : "card"

    Glow {
        x: 76 - width / 2
        y: card.height / 2 - height / 2
        width: 230
        height: 200
        color: ["#B46AFF", "#FFFFFF", "#7DF08A", "#6AC8FF", "#FF8AC8", "#FFC860"][card.stars]
        opacity: 0.55
    }
    PackPicture {
        tier: card.kind
        x: 14
        y: -10
        width: 136
        height: 190
        rotation: -4
    }
    Headline { x: 166; y: 8; text: card.modelData.data; font.pixelSize: 44; color: Ink.value }
    Label { x: 166; y: 62; width: card.width - x - 10; text: Tr.text("sticker.on_pack"); font.pixelSize: Theme.size.small }
    Label {
        x: 166
        y: 104
        width: card.width - x - 4
        color: Ink.soft
        font.pixelSize: Theme.size.small
        text: Tr.text(card.best ? "sticker.reward_min_new_x" : "sticker.reward_min_with_x", {amount: card.modelData.multiplier || 1})
            + "\n"
                + (
                    card.best ? Tr.text(card.modelData.multiplier > 1 ? "sticker.stickers" : "sticker.sticker")
                        : Markup.icon("star").repeat(card.stars)
                )
    }
    PackInfo { reward: card.modelData; roomy: true }
}
