import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// The chest with its filling, and the time for which it is lent. A tap leads to its screen.
TapPlate {
    id: bar

    required property SeasonCalendar calendar
    property bool hideTimer: false

    look: Theme.measure.worldBar ? "tray" : "card" // over a skin's bar
    width: 300
    height: 84
    onTapped: PlusCalendar2.show("overchargescene2", calendar.slug)

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("pluscalendar2.chest") + " " + filled.progressInPercent + "%"
    Accessible.onPressAction: bar.click()

    ChestPicture { x: 8; y: 4; width: 84; height: 76; calendar: bar.calendar }
    Caption {
        x: 100
        y: 10
        width: Math.min(implicitWidth, bar.width - 110)
        height: 26
        text: Tr.text("pluscalendar2.chest")
        size: 22
        color: Ink.main
    }
    ProgressBar {
        id: filled
        x: 100
        y: 44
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
