pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// A set in which a wild sticker can be spent. The player's own stickers are there to look at.
Item {
    id: row

    required property wildSetObject record
    /// The slug of the one that is chosen here.
    property string chosen
    /// Nothing is chosen anywhere.
    property bool free: true
    /// A set that stands alone has more room.
    property real enlarged: 1

    signal picked(sticker: stickerObject)

    height: 84 + 188 * enlarged

    Plate { look: "panel"; x: 4; y: 30; width: parent.width - 8; height: parent.height - y }
    SkinableImage {
        x: 46
        y: 6
        address: StickerLook.styleArt(row.record.setStyle, "banderole")

        SkinableText {
            x: 52
            y: 2
            width: 266
            height: 44
            verticalAlignment: Text.AlignVCenter
            horizontalAlignment: Text.AlignHCenter
            font.family: Theme.font.display
            font.pixelSize: Theme.size.section
            text: row.record.setTitle
            customColor: "white"
            materialAddress: StickerLook.styleArt(row.record.setStyle, "fontmaterial")
        }
    }
    SkinableImage {
        y: -6
        width: 78
        height: 78
        address: StickerLook.art(`stickercollection/content/sets/${row.record.setTheme}/set-icon`)
    }
    Strip {
        x: 12
        y: 84
        width: parent.width - 24
        height: 188 * row.enlarged
        spacing: 18

        Repeater {
            model: RecordModel { records: row.record.stickers; key: "slug" }

            StickerButton {
                id: choice

                required record
                readonly property bool isChosen: row.chosen === record.slug

                y: 14
                width: 118 * row.enlarged
                gaps: true
                badges: false
                interactable: !record.isCollected && (row.free || isChosen)
                note: isChosen ? Tr.text("sticker.chosen") : ""
                opacity: row.free || isChosen ? 1 : 0.5
                onClicked: row.picked(record)

                Behavior on opacity { NumberAnimation { duration: 250 } }
                Tick { visible: choice.isChosen; x: (choice.width - width) / 2; y: choice.width / 2; width: 48; height: 48 }
            }
        }
    }
}
