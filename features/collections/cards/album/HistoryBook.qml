pragma ComponentBehavior: Bound

import QtQuick
import Casino.Cards
import Casino.Ui

/// A book of earlier days, with what became of it.
SkinableImage {
    id: entry

    property cardBook record
    readonly property var colors: AssetManager.palette("symbols")

    signal clicked

    address: "symbols/panel memory"
    width: 612
    height: 252

    BookCover { x: 30; y: 18; width: 156; height: 209; record: entry.record; onClicked: entry.clicked() }
    SkinableImage {
        x: 206
        y: 20
        address: entry.record.isCompleted ? "symbols/main/symbols-tab-completed" : "symbols/main/symbols-tab-closed"

        Caption {
            x: 18
            y: 5
            width: 188
            height: 28
            text: Tr.text(entry.record.isCompleted ? "symbols.completed" : entry.record.isClosed ? "symbols.closed" : "symbols.only_packs")
            size: 19
            family: Theme.font.text
            color: entry.colors.main
        }
    }
    SkinableImage { x: 500; y: 12; width: 84; height: 84; address: entry.record.isCompleted ? "symbols/trophy" : "" }
    Caption {
        x: 216
        y: 84
        width: Math.min(implicitWidth, 270)
        height: 24
        text: Tr.text(entry.record.isCompleted ? "symbols.chips_complete_scrapbook" : "symbols.book_value")
        size: 16
        family: Theme.font.text
        color: entry.colors.soft
    }
    SkinableImage { x: 214; y: 112; width: 34; height: 34; address: "icons/chips" }
    Caption {
        x: 254
        y: 112
        width: Math.min(implicitWidth, 330)
        height: 34
        text: entry.record.rewardText
        size: 28
        family: Theme.font.display
        color: entry.colors.value
    }
    Repeater {
        model: entry.record.sellsPacks ? 1 : 0

        BuyPacksButton { x: 214; y: 164; width: 260; height: 60; record: entry.record; name: text + " " + entry.record.title }
    }
}
