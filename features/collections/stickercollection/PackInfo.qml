import QtQuick
import Casino.Stickers
import Casino.Ui

/// The whole view of a pack answers to a tap with its details.
TapPlate {
    id: info

    property var reward

    look: ""
    anchors.fill: parent
    onTapped: StickerCollection.openStickerPackDetailsScene(reward)

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("sticker.pack_details")
    Accessible.onPressAction: info.click()

    Plate {
        look: "icon"
        x: parent.width - width
        y: parent.height - height
        width: Math.max(24, parent.width * 0.22)
        height: width

        Glyph { name: "info"; color: Ink.main; anchors.centerIn: parent; width: parent.width * 0.5; height: width }
    }
}
