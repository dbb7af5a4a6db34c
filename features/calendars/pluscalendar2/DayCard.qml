pragma ComponentBehavior: Bound

import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// A day of the season: its ultimate reward above, its free one below, and between them what there is to do.
Item {
    id: card

    property seasonDay day
    required property SeasonCalendar calendar
    property bool focused: false
    readonly property bool acts: day.act !== SeasonAct.None

    width: 232
    height: 444
    scale: focused ? 1 : 0.8

    Behavior on scale { NumberAnimation { duration: 250; easing.type: Easing.OutQuad } }

    Accessible.role: Accessible.Grouping
    Accessible.name: Tr.text("pluscalendar2.day", {number: day.number})

    SkinableImage {
        x: -24
        y: -76
        width: 280
        height: 560
        address: `pluscalendar2/${card.calendar.theme}/card` + (card.day.running ? " today" : card.day.freeTaken ? " done" : "")
    }
    Caption {
        y: -36
        width: parent.width
        height: 46
        text: card.day.number
        size: 42
        color: AssetManager.color("pluscalendar2/palette/" + (card.day.running ? "today" : card.calendar.theme) + "Number")
    }
    SeasonGift { y: card.acts ? 24 : 44; reward: card.day.ultimate; taken: card.day.ultimateTaken }
    SeasonGift { y: card.acts ? 278 : 260; reward: card.day.free; taken: card.day.freeTaken }
    SkinableImage { visible: card.day.ultimateLocked; x: 176; y: 14; width: 46; height: 50; address: "pluscalendar2/lock" }

    // Only where they are needed: most cards have neither.
    Repeater {
        model: card.day.act === SeasonAct.Play ? 1 : 0

        TodayBar { x: -10; y: 186; calendar: card.calendar }
    }
    Repeater {
        model: card.acts && card.day.act !== SeasonAct.Play ? 1 : 0

        SeasonButton {
            readonly property bool finishes: card.day.act === SeasonAct.Finish

            x: 10
            y: 188
            width: 212
            height: 76
            kind: finishes ? DefaultButton.Secondary : DefaultButton.Primary
            text: finishes ? `${Tr.text("pluscalendar2.finish")}\u00a0${card.day.jokerPrice}` : Tr.text("pluscalendar2.collect")
            icon: finishes ? "icons/joker" : ""
            name: Tr.text(
                finishes ? "pluscalendar2.finish_day"
                    : card.day.act === SeasonAct.CollectChest ? "pluscalendar2.collect_chest"
                    : "pluscalendar2.collect_day",
                {number: card.day.number}
            )
            follows: PlusCalendar2.acting
            onClicked: {
                if (finishes)
                    PlusCalendar2.jokerFinish(card.calendar.slug, card.day.number);
                else if (card.day.act === SeasonAct.CollectChest)
                    PlusCalendar2.collectChest(card.calendar.slug);
                else
                    PlusCalendar2.collectStage(card.calendar.slug, card.day.number);
            }
        }
    }
}
