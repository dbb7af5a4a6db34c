import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// Turns its pages by itself; each leads somewhere.
TapPlate {
    id: banner

    required property SeasonCalendar calendar

    readonly property var allPages: [
        {
            key: "ultimate",
            wanted: !calendar.ownsAll,
            title: "pluscalendar2.page_ultimate",
            text: "pluscalendar2.page_ultimate_text",
            picture: `pluscalendar2/${calendar.theme}/hero`,
            gift: "chips/5"
        },
        {
            key: "bonus",
            wanted: true,
            title: "pluscalendar2.season_bonus",
            text: "pluscalendar2.page_bonus_text",
            picture: "icons/trophy",
            gift: "common/chest open"
        },
        {
            key: "offer",
            wanted: true,
            title: "pluscalendar2.page_offer",
            text: "pluscalendar2.page_offer_text",
            picture: "icons/gift",
            gift: "icons/jokers"
        },
        {
            key: "end",
            wanted: calendar.unlocksAll,
            title: "pluscalendar2.page_end",
            text: "pluscalendar2.page_end_text",
            picture: "common/chest",
            gift: "icons/joker"
        }
    ]
    readonly property var pages: allPages.filter(page => page.wanted)
    property int page: 0
    /// It lies on a skin's bar, and doesn't hang over it.
    readonly property bool low: Theme.measure.worldBar
    readonly property var current: pages[Math.min(page, pages.length - 1)]

    function turnTo(wanted: int) {
        page = (wanted + pages.length) % pages.length;
        turning.restart();
        slide.restart();
    }
    function open() {
        const slug = calendar.slug;
        if (current.key === "ultimate")
            PlusCalendar2.show("ultimatescene", slug);
        else if (current.key === "bonus")
            PlusCalendar2.show("seasonbonusscene2", slug);
        else if (current.key === "offer")
            PlusCalendar2.triggerOffer(slug);
        else
            PlusCalendar2.unlockAndCollectAll(slug);
    }

    look: low ? "tray" : "card"
    height: low ? 74 : 92
    onTapped: open()
    onPagesChanged: page = Math.min(page, pages.length - 1)

    Accessible.role: Accessible.Button
    Accessible.name: title.text
    Accessible.onPressAction: banner.click()

    Timer { id: turning; interval: 15000; repeat: true; running: true; onTriggered: banner.turnTo(banner.page + 1) }
    Swipe { onSwiped: step => banner.turnTo(banner.page + step) }
    ParallelAnimation {
        id: slide
        OpacityAnimator { target: face; from: 0; to: 1; duration: Theme.motion.screen }
        XAnimator { target: face; from: Theme.motion.screenShift; to: 0; duration: Theme.motion.screen; easing.type: Easing.OutCubic }
    }
    Item {
        id: face
        width: parent.width
        height: parent.height

        Glow { x: -20; y: -14; width: 180; height: 120; color: Theme.color.glowValue }
        SkinableImage { x: 12; y: banner.low ? -6 : -10; width: 104; height: banner.height + 12; address: banner.current.picture }
        SkinableImage {
            id: gift
            visible: banner.width > 560
            x: parent.width - 172
            y: 2
            width: 108
            height: banner.height - 4
            address: banner.current.gift
        }
        Headline {
            id: title
            x: 128
            y: banner.low ? 2 : 8
            width: (gift.visible ? gift.x : parent.width - 60) - x - 8
            text: Tr.text(banner.current.title)
            color: Ink.value
            font.pixelSize: banner.low ? 26 : 30
            fontSizeMode: Text.HorizontalFit
            wrapMode: Text.NoWrap
            minimumPixelSize: 16
        }
        Label {
            x: title.x
            y: banner.low ? 32 : 45
            width: title.width
            text: banner.current.key === "end"
                ? Tr.text("pluscalendar2.finish_all") + " " + banner.calendar.unlockAllPrice + "\u00A0" + Markup.icon("joker")
                : Tr.text(banner.current.text, {days: banner.calendar.daysTotal})
            maximumLineCount: 1
        }
        Glyph { x: parent.width - 46; anchors.verticalCenter: parent.verticalCenter; width: 28; height: 28; name: "next"; color: Ink.main }
    }
    PageDots { x: 118; y: banner.height - 26; count: banner.pages.length; current: banner.page; onChosen: page => banner.turnTo(page) }
}
