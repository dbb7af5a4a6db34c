import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// A day of the overview: its state above, its three tiers below. One that can be collected or bought answers to taps.
TapPlate {
    id: column

    property seasonDay day
    required property SeasonCalendar calendar
    readonly property bool collectable: day.overview === SeasonState.Collectable
    readonly property bool buyable: day.overview === SeasonState.Missed && day.jokerPrice > 0
    readonly property bool hasPlus: calendar.offersPlus && RewardHelper.of(day.plus).length > 0
    readonly property real cell: hasPlus ? 132 : 202

    width: 152
    height: 500
    look: day.overview === SeasonState.Running ? "chosen" : "row"
    interactable: (collectable || buyable) && !PlusCalendar2.acting.busy
    animate: false
    opacity: day.overview === SeasonState.Missed && !buyable ? 0.75 : 1
    onTapped: collectable ? PlusCalendar2.collectStage(calendar.slug, day.number) : PlusCalendar2.jokerFinish(calendar.slug, day.number)

    Accessible.role: interactable ? Accessible.Button : Accessible.StaticText
    Accessible.name: collectable ? Tr.text("pluscalendar2.collect_day", {number: day.number})
        : buyable ? Tr.text("pluscalendar2.finish_day", {number: day.number})
        : Tr.text("pluscalendar2.day", {number: day.number})
    Accessible.onPressAction: column.click()

    Caption {
        y: 8
        width: parent.width
        height: 28
        text: Tr.text("pluscalendar2.day", {number: column.day.number})
        size: 21
        color: Ink.main
    }
    Plate {
        x: 8
        y: 40
        width: parent.width - 16
        height: 36
        look: column.collectable ? "primary" : column.buyable ? "secondary" : "pill plain"

        Label {
            anchors.fill: parent
            anchors.margins: 4
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
            maximumLineCount: 1
            font.pixelSize: Theme.size.small
            text: column.collectable ? Tr.text("pluscalendar2.collect")
                : column.day.overview === SeasonState.Collected ? Tr.text("pluscalendar2.collected")
                : column.day.overview === SeasonState.Running ? column.day.percent
                : column.day.overview === SeasonState.Missed
                ? (column.buyable ? column.day.jokerPrice + "\u00A0" + Markup.icon("joker") : Tr.text("pluscalendar2.missed"))
                : column.day.next ? next.brief : Tr.text("pluscalendar2.locked")

            NextDay { id: next }
        }
    }
    SlotGift {
        x: 6
        y: 84
        width: 140
        height: column.cell
        tier: "ultimate"
        reward: column.day.ultimate
        locked: column.day.ultimateLocked
        taken: column.day.ultimateTaken
    }
    SlotGift {
        visible: column.hasPlus
        x: 6
        y: 84 + column.cell + 6
        width: 140
        height: column.cell
        tier: "plus"
        reward: column.day.plus
        locked: column.day.plusLocked
        taken: column.day.plusTaken
    }
    SlotGift {
        x: 6
        y: 84 + (column.hasPlus ? 2 : 1) * (column.cell + 6)
        width: 140
        height: column.cell
        tier: "free"
        reward: column.day.free
        taken: column.day.freeTaken
    }
}
