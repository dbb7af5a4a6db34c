import QtQuick
import Casino.Cards
import Casino.Ui

/// A book on the shelf, and below it what it pays.
Item {
    id: entry

    property cardBook record
    /// The one to go on with.
    property bool chosen: false
    readonly property var colors: AssetManager.palette("symbols")

    signal clicked

    width: 248
    height: 720

    BookCover {
        id: cover
        x: 124 - 100
        y: 470 - height
        transformOrigin: Item.Bottom
        scale: entry.chosen ? 1.16 : 1.02
        record: entry.record
        onClicked: entry.clicked()

        SkinableImage {
            address: entry.record.isUpcoming ? "symbols/book shade" : ""

            SkinableImage { x: 64; y: 84; width: 74; height: 74; address: entry.record.isUpcoming ? "icons/lock" : "" }
        }
        BookRibbon { record: entry.record }
    }
    SkinableImage {
        x: 2
        y: 520
        address: entry.chosen ? "symbols/panel price chosen" : "symbols/panel price"

        Caption {
            x: 20
            y: 16
            width: 204
            text: Tr.text(
                entry.record.isCompleted ? "symbols.chips_complete_won"
                    : entry.record.isActive || entry.record.isExpired ? "symbols.layer_main_win_desc"
                    : "symbols.book_value"
            )
            size: 16
            family: Theme.font.text
            color: entry.colors.soft
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 42
            spacing: 6

            SkinableImage { width: 34; height: 34; address: "icons/chips" }
            Caption {
                y: 1
                width: Math.min(implicitWidth, 176)
                height: 32
                text: entry.record.rewardText
                size: 27
                family: Theme.font.display
                color: entry.colors.value
            }
        }
        BuyPacksButton {
            x: 22
            y: 98
            width: 200
            height: 60
            kind: entry.chosen ? DefaultButton.Primary : DefaultButton.Secondary
            record: entry.record
            name: text + " " + entry.record.title
        }
        SkinableImage {
            visible: !entry.record.sellsPacks
            x: 78
            y: 84
            width: 88
            height: 84
            address: "symbols/chest"
            grey: !entry.record.isCompleted

            Tick { visible: entry.record.isCompleted; x: 60; y: 46; width: 32; height: 32 }
        }
    }
}
