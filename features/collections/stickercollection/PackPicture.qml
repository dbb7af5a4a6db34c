import QtQuick
import Casino.Stickers
import Casino.Ui

/// A sealed pack, 300 x 420, with its name.
SkinableImage {
    id: pack

    property string tier

    address: StickerLook.art("stickercollection/graphics/booster/pack-" + tier)

    Lettering {
        anchors.horizontalCenter: parent.horizontalCenter
        y: pack.height * 0.61
        width: Math.min(implicitWidth, pack.width * 0.84)
        look: pack.tier === "galaxy" ? "moon" : "gold"
        text: Theme.buttonText(Tr.text(pack.tier === "galaxy" ? "sticker.galaxy" : "sticker.on_pack"))
        size: pack.width * 0.17
        arc: 0.06
    }
}
