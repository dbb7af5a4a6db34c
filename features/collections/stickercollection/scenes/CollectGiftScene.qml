import QtQuick
import Casino.Stickers
import Casino.Ui

/// A pack that somebody gives to the player.
PackTable {
    needs: ["stickerPack"]
    pack: StickerCollection.packIn(parameter.stickerPack)
    text: Tr.text("sticker.gift", {"player-name": Tr.text("sticker.a_friend")})
}
