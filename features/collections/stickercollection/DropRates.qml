pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// The chances of each rarity.
Column {
    id: table

    property string title
    property var rates: []

    spacing: 6

    Label { width: table.width; text: table.title; color: Ink.soft; horizontalAlignment: Text.AlignHCenter }
    Repeater {
        model: RecordModel { records: table.rates }

        Plate {
            id: line

            required property stickerDropRate record

            look: "row"
            width: table.width
            height: 48

            SkinableImage {
                x: 4
                y: 4
                width: 132
                height: 40
                address: line.record.stars > 0 ? "stickercollection/graphics/sticker/stars/stars-" + line.record.stars : ""
            }
            Label {
                x: 138
                width: parent.width - x - 12
                anchors.verticalCenter: parent.verticalCenter
                horizontalAlignment: Text.AlignRight
                text: line.record.text
            }
        }
    }
}
