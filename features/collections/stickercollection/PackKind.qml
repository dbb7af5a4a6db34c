import QtQuick
import Casino.Stickers
import Casino.Ui

/// One kind of pack among others: how many stickers it holds, and what it promises. A tap tells more.
Plate {
    id: card

    required property var modelData

    look: promise.best ? "best" : "card"

    PackPromise { id: promise; reward: card.modelData }
    Glow {
        x: 76 - width / 2
        y: card.height / 2 - height / 2
        width: 230
        height: 200
        color: ["#B46AFF", "#FFFFFF", "#7DF08A", "#6AC8FF", "#FF8AC8", "#FFC860"][promise.stars]
        opacity: 0.55
    }
    PackPicture {
        tier: promise.kind
        x: 14
        y: -10
        width: 136
        height: 190
        rotation: -4
    }
    Headline { x: 166; y: 8; text: card.modelData.data; font.pixelSize: 44; color: Ink.value }
    Label {
        x: 166
        y: 62
        width: card.width - x - 10
        text: Tr.text("sticker.on_pack", {count: card.modelData.data})
        font.pixelSize: Theme.size.small
    }
    Label {
        x: 166
        y: 104
        width: card.width - x - 4
        color: Ink.soft
        font.pixelSize: Theme.size.small
        text: promise.above + "\n" + promise.below
    }
    PackInfo { reward: card.modelData; roomy: true }
}
