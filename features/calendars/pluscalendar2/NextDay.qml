import Casino.PlusCalendar2
import Casino.Ui

/// The time until the next day.
Countdown {
    readonly property int hours: Math.floor(left / 3600)
    readonly property int minutes: Math.floor(left / 60) % 60

    until: PlusCalendar2.dayEnd
}
