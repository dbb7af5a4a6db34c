import QtQuick
import Casino.Stickers
import Casino.Ui

/// The round badge of a set in the open album.
TapPlate {
    id: tile

    property setMinimalObject record
    property int index
    readonly property var colors: AssetManager.palette("stickercollection")

    look: ""
    implicitWidth: 196
    implicitHeight: 176
    clickSoundAddress: "stickercollection/sounds/page"
    onTapped: StickerScenes.open("setoverviewscene", {setSlug: record.slug})

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("sticker.set_tile", {title: record.title, count: record.finished ? Tr.text("sticker.finished") : record.count})
    Accessible.onPressAction: tile.click()

    SkinableImage {
        x: (tile.width - width) / 2
        width: 124
        height: 124
        address: StickerLook.art(tile.record.setIconAddress)
    }
    Caption {
        y: 122
        width: tile.width
        height: 28
        text: tile.record.title
        size: 21
        family: Theme.font.display
        color: tile.colors.ink
    }
    Caption {
        visible: !tile.record.finished
        y: 148
        width: tile.width
        height: 24
        text: tile.record.count
        size: 19
        family: Theme.font.text
        color: tile.colors.inkSoft
    }
    Tick { visible: tile.record.finished; x: tile.width / 2 + 30; y: 84; width: 40; height: 40 }
    Badge {
        visible: tile.record.newSticker
        x: tile.width / 2 - 70
        y: 4
        kind: Badge.New
        size: 16
        text: Theme.buttonText(Tr.text("sticker.new"))
    }
}
