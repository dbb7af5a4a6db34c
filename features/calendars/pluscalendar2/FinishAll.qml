import Casino.PlusCalendar2
import Casino.Ui

/// At the season's end: collects all that is left, or finishes it for jokers first.
SeasonButton {
    required property SeasonCalendar calendar

    visible: calendar.unlocksAll || calendar.collectsAll
    width: Math.max(300, implicitWidth)
    height: 72
    kind: DefaultButton.Primary
    icon: calendar.unlocksAll ? "icons/joker" : ""
    text: calendar.unlocksAll ? Tr.text("pluscalendar2.finish_all") + " " + calendar.unlockAllPrice : Tr.text("pluscalendar2.collect_all")
    follows: PlusCalendar2.acting
    onClicked: calendar.unlocksAll ? PlusCalendar2.unlockAndCollectAll(calendar.slug) : PlusCalendar2.collectAll(calendar.slug)
}
