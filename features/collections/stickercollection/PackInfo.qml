import QtQuick
import Casino.Stickers
import Casino.Ui

/// The whole view of a pack answers to a tap with its details.
TapPlate {
    id: info

    property var reward
    /// In the upper corner of a card, large enough to be seen at once.
    property bool roomy: false

    look: ""
    anchors.fill: parent
    onTapped: StickerScenes.open("stickerpackdetailsscene", {stickerPackReward: reward})

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("sticker.pack_details")
    Accessible.onPressAction: info.click()

    Plate {
        visible: info.width >= 48 // it would cover a smaller pack
        look: "icon"
        x: parent.width - width - (info.roomy ? 10 : 0)
        y: info.roomy ? 10 : parent.height - height
        width: info.roomy ? 40 : Math.max(24, parent.width * 0.22)
        height: width

        Glyph { name: "info"; color: Ink.main; anchors.centerIn: parent; width: parent.width * 0.5; height: width }
    }
}
