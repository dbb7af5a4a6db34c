import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// The chest with its filling, and the time for which it is lent. A tap leads to its screen.
TapPlate {
    id: bar

    required property SeasonCalendar calendar
    property bool hideTimer: false

    /// It lies on a skin's bar, and doesn't hang over it.
    readonly property bool low: Theme.measure.worldBar

    look: low ? "tray" : "card"
    width: 300
    height: low ? 72 : 84
    onTapped: PlusCalendar2.show("overchargescene2", calendar.slug)

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("pluscalendar2.chest") + " " + filled.progressInPercent + "%"
    Accessible.onPressAction: bar.click()

    ChestPicture { x: 8; y: 4; width: 84; height: bar.height - 8; calendar: bar.calendar }
    Caption {
        x: 100
        y: bar.low ? 6 : 10
        width: Math.min(implicitWidth, bar.width - 110)
        height: 26
        text: Tr.text("pluscalendar2.chest")
        size: 22
        color: Ink.main
    }
    ProgressBar {
        id: filled
        x: 100
        y: bar.low ? 36 : 44
        width: bar.width - 116
        height: 26
        moveSpeed: 0.5
        showPercent: true
        progress: bar.calendar.chestProgress
        kind: ProgressBar.Chosen
    }
    TimeLeft {
        visible: !bar.hideTimer && bar.calendar.chestIsLent && lent.running
        x: bar.width - width - 10
        y: -height / 2
        text: lent.text

        Countdown { id: lent; until: bar.calendar.chestLentUntil }
    }
}
