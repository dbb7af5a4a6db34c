pragma ComponentBehavior: Bound

import QtQuick
import Casino.Cards
import Casino.Ui

/// An open book: its chapters fan out above it, and its race stands beside it.
SwitchView {
    id: page

    property cardBook book
    /// Books of the history stand alone.
    property bool paged: true
    readonly property var colors: AssetManager.palette("symbols")
    readonly property var landmarks: [[312, 428, 130], [612, 426, 124], [236, 478, 54], [692, 480, 56], [548, 470, 54]]

    signal turned(book: string)
    signal chapterOpened(chapter: string)

    onBookChanged: {
        if (shown !== book.slug) {
            shown = book.slug;
            entry.restart();
        }
    }
    property string shown

    Rays { x: 460 - 520; y: 440 - 520; width: 1040; height: 1040; opacity: 0.7; visible: page.active }
    Item {
        id: spread
        x: 130
        y: 352
        width: 660
        height: 264

        SkinableImage { address: "symbols/open book" }
        // Its chapters are the sights on the map.
        Repeater {
            model: RecordModel { records: page.book.chapters; key: "slug" }

            RemoteImage {
                required property cardChapter record
                required property int index
                readonly property var place: page.landmarks[index] ?? [460, 900, 10]

                visible: index < 5
                x: place[0] - width / 2 - spread.x
                y: place[1] - height / 2 - spread.y
                width: place[2]
                height: width
                url: record.logoUrl
            }
        }
    }
    NumberAnimation {
        id: entry
        target: spread
        property: "scale"
        from: 0.8
        to: 1
        duration: 500
        easing.type: Easing.OutBack
    }

    CardFan {
        x: 24
        y: 96
        width: 872
        step: Math.min(167, 668 / Math.max(1, page.book.chapters.length - 1))
        drop: 46
        turn: 10
        model: RecordModel { records: page.book.chapters; key: "slug" }
        delegate: ChapterCard { onClicked: page.chapterOpened(record.slug) }
    }

    component Neighbour: Item {
        id: neighbour

        property int step
        readonly property string slug: Symbols.shelf.neighbour(page.book.slug, step)

        visible: page.paged && Symbols.shelf.open.length > 1
        y: 400

        BookCover {
            width: 92
            height: 124
            record: Symbols.shelf.book(neighbour.slug)
            badges: false
            onClicked: page.turned(neighbour.slug)
        }
        IconButton {
            x: 20
            y: 138
            glyph: neighbour.step < 0 ? "back" : "next"
            name: Tr.text(neighbour.step < 0 ? "symbols.previous_book" : "symbols.next_book")
            onClicked: page.turned(neighbour.slug)
        }
    }
    Neighbour { x: 26; step: -1 }
    Neighbour { x: 802; step: 1 }

    SkinableImage {
        x: 18
        y: 608
        address: "symbols/panel foot"

        Caption {
            x: 24
            y: 14
            width: 100
            height: 36
            text: page.book.countText
            size: 31
            family: Theme.font.display
            color: page.colors.main
        }
        Caption {
            x: 24
            y: 50
            width: 100
            height: 22
            text: Tr.text("symbols.cards")
            size: 16
            family: Theme.font.text
            color: page.colors.soft
        }
        ProgressBar { x: 134; y: 35; width: 120; height: 22; progress: page.book.cardsCollected / Math.max(1, page.book.cardsTotal) }
        SkinableImage {
            x: 268
            y: 6
            width: 78
            height: 74
            address: "symbols/chest"

            Tick { visible: page.book.isCompleted; x: 50; y: 42 }
        }
        Caption {
            id: pays
            x: 354
            y: 14
            width: Math.min(implicitWidth, 200)
            height: 22
            text: Tr.text(page.book.isCompleted ? "symbols.chips_complete_scrapbook" : "symbols.book_value")
            size: 16
            family: Theme.font.text
            color: page.colors.soft
        }
        Caption {
            x: 354
            y: 37
            width: Math.min(implicitWidth, 200)
            height: 36
            text: page.book.rewardText
            size: 30
            family: Theme.font.display
            color: page.colors.value
        }
        OfferSlotBar { x: 562; y: 20 }
        BuyPacksButton { x: 630; y: 14; width: 232; height: 64; kind: DefaultButton.Primary; record: page.book }
    }
    RaceBoard { x: 916; y: 92; book: page.book.slug }
}
