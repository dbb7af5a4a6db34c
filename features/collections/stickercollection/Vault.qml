pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// A box of the star shop: what is in it, and its price.
Item {
    id: vault

    required property vaultObject record
    required property int index
    readonly property real boxWidth: [250, 290, 328][Math.max(0, Math.min(2, index))]
    property bool isInfoOpen: false

    width: 333
    height: 560

    Glow {
        visible: !vault.record.locked
        anchors.centerIn: box
        width: 1.8 * box.width
        height: width
        color: Theme.color.glowValue
        opacity: 0.7
    }
    SkinableImage {
        id: box
        x: (vault.width - width) / 2
        y: 388 - height
        width: vault.boxWidth
        height: width * 266 / 300
        address: vault.record.boxAddress
    }
    SkinableImage {
        anchors.fill: box
        address: vault.record.locked ? vault.record.boxAddress : ""
        shape: AssetManager.color("stickercollection/palette/veil")
    }
    SkinableImage {
        visible: vault.record.locked
        x: (vault.width - width) / 2
        y: box.y + box.height * 0.4
        width: 76
        height: 76
        address: "stickercollection/graphics/common/icon-lock"
    }
    Plate {
        look: "panel"
        x: 8
        y: 6
        width: vault.width - 16
        height: 374
        visible: opacity > 0
        enabled: vault.isInfoOpen
        opacity: vault.isInfoOpen ? 1 : 0

        Behavior on opacity { NumberAnimation { duration: 500 } }
        Headline { x: 20; y: 20; width: parent.width - 90; text: Tr.text("sticker.vault_info"); font.pixelSize: Theme.size.section }
        RewardGrid {
            id: goods
            x: 16
            y: 72
            width: parent.width - 32
            height: 286
            most: 2
            rewards: RewardHelper.of(vault.record.rewards)
            delegate: RewardTile {
                required property var modelData

                width: goods.tileWidth
                height: goods.tileHeight
                reward: modelData
            }
        }
    }
    IconButton {
        x: vault.width - width - 14
        y: vault.isInfoOpen ? 16 : 326
        glyph: vault.isInfoOpen ? "close" : "info"
        name: Tr.text(vault.isInfoOpen ? "div.close" : "sticker.vault_info")
        onClicked: vault.isInfoOpen = !vault.isInfoOpen
    }
    DefaultButton {
        x: 36
        y: 460
        width: vault.width - 72
        height: 72
        kind: vault.record.locked ? DefaultButton.Secondary : DefaultButton.Price
        disabled: vault.record.locked
        icon: "stickercollection/graphics/common/icon-" + (vault.record.locked ? "lock" : "star")
        text: vault.record.price
        name: Tr.text("sticker.vault_buy", {stars: vault.record.price})
        follows: StickerCollection.buying
        onClicked: StickerCollection.buyVault(vault.record)
    }
}
