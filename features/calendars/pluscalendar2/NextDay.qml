import Casino.PlusCalendar2
import Casino.Ui

/// The time until the next day.
Countdown {
    readonly property int hours: Math.floor(left / 3600)
    readonly property int minutes: Math.floor(left / 60) % 60

    /// When the next day begins: in minutes during the last hour.
    readonly property string start: left < 3600 ? Tr.text("pluscalendar2.next_start_minutes", {time: Math.max(1, minutes)})
        : hours === 1 ? Tr.text("pluscalendar2.next_start_hour") : Tr.text("pluscalendar2.next_start", {time: hours})
    readonly property string brief: left < 3600 ? Tr.text("pluscalendar2.in_minutes", {time: Math.max(1, minutes)})
        : Tr.text("pluscalendar2.in_hours", {time: hours})

    until: PlusCalendar2.dayEnd
}
