pragma ComponentBehavior: Bound

import QtQuick
import Casino.Boosters
import Casino.Cards
import Casino.Ui

/// The album: a shelf of books, each book with its chapters, and the history. While it is open, what waits comes up.
FeatureScene {
    id: album

    property string slug
    property string chapter
    property bool fromHistory: false
    property bool arrived: false
    readonly property cardBook book: Symbols.shelf.book(slug)
    readonly property string view: pages.activeView?.name ?? "Main View"
    readonly property bool onShelf: view === "Main View"
    readonly property bool inBook: view === "Book View" || view === "Chapter View"
    readonly property bool narrow: width < 1200
    /// A tablet shows more of a page's background than a phone: so much above its upper edge.
    readonly property real above: 720 * Math.max(0, 1280 / width - 1)
    /// While one card is looked at, the head shows only the cross that puts it back.
    readonly property bool showsCard: chapterPage.showsCard

    function openBook(book: string, fromHistory: bool) {
        const wanted = Symbols.shelf.book(book);
        if (wanted.isUpcoming) {
            const date = {date: Format.date(wanted.start)};
            Symbols.showErrorPopup(
                "Locked",
                Tr.text("symbols.info_book_locked_title", date),
                Tr.text("symbols.info_book_locked_desc", date)
            );
            return;
        }
        album.wanted = Symbols.goalOf(""); // the player has chosen another way than the link that led here
        album.fromHistory = fromHistory;
        slug = book;
        CardRacing.show(book);
        pages.activateViewByName("Book View");
        chapter = "";
        if (wanted.chapters.length === 0)
            Symbols.openChapter(book); // a short record: its chapters come with the details
    }
    function openHistory() {
        Symbols.showHistory();
        pages.activateViewByName("History View");
    }
    function stepBack() {
        if (!chapterPage.putCardBack() && !pages.activatePreviousView())
            closeScene();
    }
    /// Where the link or the tile that led here wants to go.
    function follow() {
        const goal = Symbols.goalOf(String(parameter.goto ?? ""));
        if (goal.info) {
            ScenesManager.showPopupScene(album.help);
        } else if (goal.book && Symbols.shelf.listed.includes(goal.book)) {
            Qt.callLater(() => shelf.scrollToBook(goal.book));
        } else if (goal.history || goal.book) {
            wanted = goal;
            goal.history ? openHistory() : Symbols.showHistory();
            seek();
        }
    }
    /// A link may lead to a book of the history: that is only known once it has come.
    function seek() {
        if (Symbols.remembering.state !== Loading.Ready || !(wanted.packs || wanted.book) || inBook)
            return;
        const book = wanted.book || Symbols.shelf.firstWithPacks();
        if (Symbols.shelf.historyRowOf(book, history.columns) < 0)
            return;
        wanted = Symbols.goalOf("");
        pages.activateViewByName("History View");
        Qt.callLater(() => history.scrollToBook(book));
    }
    property albumGoal wanted

    title: onShelf ? Tr.text("symbols.title", {year: Symbols.yearOfDevice()}) : ""
    // Once the library covers the shelf, it takes its place: two pictures of this size take twice as long to draw.
    backdrop: library.opacity < 1 ? "symbols/shelf" : "symbols/library"
    // On a tablet the shelf comes closer and scrolls.
    needed: onShelf ? 1080 : 1280
    help: showsCard ? "" : "symbols/scenes/albuminfo"
    headed: !showsCard
    closable: onShelf
    Component.onCompleted: Symbols.visit()
    Keys.onBackPressed: if (!onShelf) stepBack()
    Keys.onEscapePressed: if (!onShelf) stepBack()

    Behavior on needed { NumberAnimation { duration: Theme.motion.tab } }
    header: [
        Row {
            id: offers
            visible: album.onShelf
            y: 12
            spacing: 12

            QuickWinBar { id: quickWin }
            OfferSlotCardLobby { room: offers.parent.width - quickWin.width - offers.spacing }
        },
        Row {
            visible: !album.onShelf && !album.showsCard
            x: -Theme.space.group
            y: 12
            spacing: 16

            IconButton { glyph: "back"; name: Tr.text("symbols.back"); onClicked: album.stepBack() }
            Lettering {
                anchors.verticalCenter: parent.verticalCenter
                width: Math.min(implicitWidth, album.width * 0.42)
                look: album.titleLook
                size: Theme.size.screen
                text: Theme.buttonText(album.inBook ? album.book.title : Tr.text("symbols.history"))
            }
        },
        // Where the shelf has its own: this one closes the whole album.
        CloseButton {
            visible: !album.onShelf
            x: album.width - parent.x - width - Theme.space.edge - Stage.notch
            y: 12
            name: album.showsCard ? Tr.text("symbols.put_back") : Tr.text("div.close")
            onClicked: album.showsCard ? chapterPage.putCardBack() : album.closeScene()
        }
    ]
    tools: [
        TimeLeft {
            visible: album.inBook && !album.showsCard && (countdown.running || album.book.isClosed)
            y: 2
            height: Theme.measure.close - 4
            size: Theme.size.tile
            text: album.book.isClosed ? Tr.text("symbols.closed") : Format.readable(countdown.left, 1)

            Countdown { id: countdown; until: album.book.until }
        },
        BoosterButton { visible: album.onShelf && !album.narrow && Boosters.active; height: 52 },
        DefaultButton {
            visible: album.onShelf && !album.narrow
            height: 52
            icon: "symbols/scroll"
            text: Tr.text("symbols.history")
            onClicked: album.openHistory()
        },
        IconButton {
            visible: album.onShelf && album.narrow && Boosters.active
            icon: "symbols/rocket"
            name: Tr.text("symbols.booster_activate")
            onClicked: booster.click()
        },
        IconButton {
            visible: album.onShelf && album.narrow
            icon: "symbols/scroll"
            name: Tr.text("symbols.history")
            onClicked: album.openHistory()
        }
    ]
    world: [
        SkinableImage {
            id: library
            anchors.centerIn: parent
            width: 1680
            height: 720
            scale: Math.max(1, album.width / width)
            visible: opacity > 0 && opacity < 1
            address: "symbols/library"
            opacity: album.onShelf ? 0 : 1
            Behavior on opacity { NumberAnimation { duration: Theme.motion.tab } }
        },
        BusyRing { x: 600; y: 300; width: 80; height: 80; visible: Symbols.visiting.busy && Symbols.shelf.listed.length === 0 },
        Panel {
            visible: album.onShelf && album.arrived && Symbols.shelf.listed.length === 0
            x: 340
            y: 180
            width: 600
            height: none.height + 2 * Theme.space.group

            EmptyState {
                id: none
                anchors.centerIn: parent
                width: parent.width - 2 * Theme.space.edge
                icon: "symbols/album"
                title: Tr.text("symbols.no_books")
                text: Tr.text("symbols.no_books_text")
            }
        },
        SwitchViews {
            id: pages
            // On a tablet only the shelf stands on the floor: an open book hangs between the head and the lower edge.
            y: album.onShelf ? 0 : -0.4 * album.above
            width: 1280
            height: 720
            initialActiveView: "Main View"

            Behavior on y { NumberAnimation { duration: Theme.motion.tab } }

            ShelfPage {
                id: shelf
                name: "Main View"
                edge: (Math.max(album.width, album.needed) - 1280) / 2
                onOpened: book => album.openBook(book, false)
            }
            BookPage {
                name: "Book View"
                book: album.book
                paged: !album.fromHistory
                onTurned: book => album.openBook(book, false)
                onChapterOpened: chapter => {
                    album.chapter = chapter;
                    Symbols.openChapter(album.slug);
                }
            }
            ChapterPage {
                id: chapterPage
                name: "Chapter View"
                book: album.book
                slug: album.chapter
                onTurned: chapter => album.chapter = chapter
            }
            HistoryPage {
                id: history
                name: "History View"
                above: album.above
                onOpened: book => album.openBook(book, true)
            }
        }
    ]

    BoosterButton { id: booster; visible: false }
    Connections {
        target: Symbols.visiting
        enabled: !album.arrived

        function onSucceeded() {
            album.arrived = true;
            album.follow();
        }
        function onFailed() { album.closeScene(); }
    }
    Connections {
        target: Symbols.reading

        function onSucceeded() {
            if (album.view === "Book View" && album.chapter !== "")
                pages.activateViewByName("Chapter View");
        }
    }
    Connections {
        target: Symbols.remembering
        function onStateChanged() { album.seek(); }
    }
    // An older history may not have known the book yet.
    Connections {
        target: Symbols
        function onUpdated() { album.seek(); }
    }
}
