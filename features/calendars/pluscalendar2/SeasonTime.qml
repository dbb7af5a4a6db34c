import Casino.Ui

/// How long a season runs: in days, and at last in hours and minutes.
Countdown {
    id: time

    /// A day that has begun counts.
    property bool roundedUp: false
    readonly property int days: roundedUp ? Math.ceil(left / 86400) : Math.floor(left / 86400)

    readonly property string words: left >= 2 * 86400 ? Tr.text("pluscalendar2.timeleft_days", {days: days})
        : Tr.text("pluscalendar2.timeleft_day", {hours: Math.floor(left / 3600), minutes: Math.floor(left / 60) % 60})
}
