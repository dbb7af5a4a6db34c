pragma ComponentBehavior: Bound

import QtQuick
import Casino.Cards
import Casino.Ui

/// The cards of a chapter. What was new stays marked while the player looks at it.
SwitchView {
    id: page

    property cardBook book
    property string slug
    readonly property int place: Math.max(0, book.placeOf(slug))
    readonly property cardChapter chapter: book.chapters[place] ?? Symbols.chapterIn({})
    readonly property var colors: AssetManager.palette("symbols")
    readonly property int columns: Math.max(4, Math.ceil(chapter.cards.length / 2))
    readonly property real step: 840 / columns
    /// The cards that were new when the page was turned to, and the chapter that they are of.
    property var marks: ({})
    property string marked

    signal turned(chapter: string)

    function look() {
        const marks = marked === chapter.slug ? Object.assign({}, page.marks) : {};
        for (const card of chapter.cards) {
            if (card.isOwned && (card.isNew || card.isHighBetSize))
                marks[card.slug] = card.isHighBetSize ? "better" : "new";
        }
        marked = chapter.slug;
        page.marks = marks;
        Symbols.markCardsAsSeen(book.slug, chapter.slug);
    }
    readonly property bool showsCard: closeUp.near > 0

    /// False when none is looked at.
    function putCardBack(): bool {
        return closeUp.shut();
    }
    function chapterAt(step: int): cardChapter {
        const count = book.chapters.length;
        return book.chapters[(place + step + count) % Math.max(1, count)] ?? chapter;
    }

    onSlugChanged: closeUp.shut()
    onActivated: Sounds.playOneShot("symbols/sound/page", AudioChannels.SFX, 1, 1)
    onChapterChanged: if (active && slug !== "") look()
    onActiveChanged: {
        if (active) {
            look();
        } else {
            marked = "";
            closeUp.shut();
        }
    }

    component Turn: IconButton {
        id: turn

        property int step
        readonly property cardChapter target: page.chapterAt(step)

        visible: page.book.chapters.length > 1
        y: 114
        glyph: step < 0 ? "back" : "next"
        name: Tr.text(step < 0 ? "symbols.previous_chapter" : "symbols.next_chapter")
        onClicked: {
            Sounds.playOneShot("symbols/sound/page", AudioChannels.SFX, 1, 1);
            page.turned(target.slug);
        }

        RemoteImage { x: turn.step < 0 ? 56 : -46; y: 5; width: 42; height: 42; url: turn.target.logoUrl; opacity: 0.85 }
    }
    // The page makes way for the card that is looked at.
    Item {
        anchors.fill: parent
        opacity: 1 - 0.93 * closeUp.near

        SkinableImage { x: 18; y: 88; address: "symbols/panel page" }
        SkinableImage { x: 24; y: 92; address: "symbols/bookheader_" + page.chapter.themeName.toLowerCase() }

        Turn { x: 40; step: -1 }
        Turn { x: 828; step: 1 }
        RemoteImage { x: 148; y: 100; width: 80; height: 80; url: page.chapter.logoUrl }
        Caption {
            id: title
            x: 238
            y: 104
            width: Math.min(implicitWidth, 180)
            height: 40
            text: page.chapter.title
            size: 31
            family: Theme.font.display
            color: page.colors.main
        }
        Caption {
            x: 238
            y: 146
            width: Math.min(implicitWidth, 180)
            height: 24
            text: Tr.text("symbols.chapter_of", {number: page.place + 1, count: page.book.chapters.length})
            size: 16
            family: Theme.font.text
            color: page.colors.main
        }
        Plate {
            look: "on art" // for the colour of its number
            x: 430
            y: 130
            width: 186
            height: 22

            ProgressBar {
                anchors.fill: parent
                progress: page.chapter.cardsCollected / Math.max(1, page.chapter.cardsTotal)
                progressText: page.chapter.countText
            }
        }
        SkinableImage {
            x: 622
            y: 112
            width: 52
            height: 50
            address: "symbols/chest"

            Tick { visible: page.chapter.isCompleted; x: 32; y: 26; width: 26; height: 26 }
        }
        Caption {
            x: 678
            y: 124
            width: Math.min(implicitWidth, 100)
            height: 32
            text: page.chapter.rewardText
            size: 22
            family: Theme.font.display
            color: page.colors.value
        }

        Repeater {
            model: RecordModel { records: page.active || page.presence > 0 ? page.chapter.cards : []; key: "slug" }

            TapPlate {
                id: place

                required property collectionCard record
                required property int index
                readonly property real cardWidth: Math.min(176, page.step - 18)

                look: ""
                width: cardWidth
                height: cardWidth * 240 / 176
                x: 40 + (index % page.columns) * page.step + (page.step - width) / 2
                y: 200 + Math.floor(index / page.columns) * 246 + (240 - height) / 2
                onTapped: closeUp.show(record, place)

                Accessible.role: Accessible.Button
                Accessible.name: Tr.text(
                    record.isOwned ? "symbols.card_owned" : "symbols.card_missing",
                    {game: Symbols.gameTitle(record.gameSlug) || record.slug}
                )
                Accessible.onPressAction: place.click()

                CollectingCard {
                    id: card
                    width: place.width
                    height: place.height
                    scale: 0
                    inAlbum: true
                    record: place.record
                    fresh: page.marks[place.record.slug] === "new"
                    better: page.marks[place.record.slug] === "better"
                }
                SequentialAnimation {
                    running: true
                    PauseAnimation { duration: Math.max(0, place.index) * 50 }
                    ScriptAction {
                        script: {
                            Sounds.playOneShot("symbols/sound/pop", AudioChannels.SFX, 0.4, 0.9 + Math.random() * 0.3);
                            if (place.record.isOwned)
                                Sounds.playOneShot(
                                    "symbols/sound/cards_collect_blink",
                                    AudioChannels.SFX,
                                    0.5,
                                    1 + 0.1 * place.record.rarity
                                );
                        }
                    }
                    NumberAnimation { target: card; property: "scale"; to: 1; duration: 200; easing.type: Easing.OutBack }
                }
            }
        }
        // The pack that fills it.
        SkinableImage { x: 910; y: 88; address: "symbols/panel race" }
        PackView {
            x: 976
            y: 118
            width: 220
            theme: page.book.theme
            slug: page.book.slug
            opacity: page.book.sellsPacks ? 1 : 0.45
            rotation: 4
        }
        Paragraph {
            x: 936
            y: 446
            width: 300
            height: 80
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
            color: page.colors.soft
            text: Tr.text(page.book.sellsPacks ? "symbols.pack_fills" : page.book.isCompleted ? "symbols.book_full" : "symbols.no_packs")
        }
        BuyPacksButton { x: 940; y: 592; width: 292 - (bar.visible ? 64 : 0); height: 76; kind: DefaultButton.Primary; record: page.book }
        OfferSlotBar { id: bar; x: 1180; y: 604 }
    }
    CardCloseUp { id: closeUp; anchors.fill: parent; book: page.book }
}
