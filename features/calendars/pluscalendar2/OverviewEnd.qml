import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// The season's end in the overview: its rewards, and with the last day reached the way to finish all.
TapPlate {
    id: card

    property seasonDay day
    required property SeasonCalendar calendar
    readonly property bool finishes: calendar.unlocksAll || calendar.collectsAll

    width: 300
    height: 500
    look: "best"
    animate: false
    onTapped: {
        // A full chest is collected at its own place.
        const nothingLeft = calendar.unlockAllPrice < 1 && !calendar.days.some(one => one.collectable);
        if (!calendar.isCollecting || nothingLeft)
            PlusCalendar2.show("seasonbonusscene2", calendar.slug);
        else if (calendar.unlockAllPrice < 1)
            PlusCalendar2.collectAll(calendar.slug);
        else
            PlusCalendar2.unlockAndCollectAll(calendar.slug);
    }

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("pluscalendar2.season_bonus")
    Accessible.onPressAction: card.click()

    Headline {
        x: 16
        y: 16
        width: parent.width - 32
        text: Tr.text("pluscalendar2.season_bonus")
        color: Ink.value
        horizontalAlignment: Text.AlignHCenter
    }
    SkinableImage { x: 90; y: 52; width: 120; height: 120; address: `pluscalendar2/${card.calendar.theme}/hero` }
    Column {
        x: 50
        y: 176
        spacing: 6

        SlotGift {
            width: 200
            height: 74
            tier: "ultimate"
            reward: card.day.ultimate
            locked: card.day.ultimateLocked
            taken: card.day.ultimateTaken
        }
        SlotGift {
            visible: card.day.hasPlus
            width: 200
            height: 74
            tier: "plus"
            reward: card.day.plus
            locked: card.day.plusLocked
            taken: card.day.plusTaken
        }
        SlotGift { width: 200; height: 74; tier: "free"; reward: card.day.free; taken: card.day.freeTaken }
    }
    ProgressBar {
        visible: !card.finishes
        x: 30
        y: 440
        width: parent.width - 60
        height: 28
        progress: card.calendar.seasonProgress
        progressText: card.calendar.seasonLabel
    }
    FinishAll { x: 12; y: 424; width: parent.width - 24; height: 60; calendar: card.calendar }
}
