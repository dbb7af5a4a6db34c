import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// The chest in large, how full it is, and when the next day begins. What belongs to it stands to its right.
Item {
    id: stand

    required property SeasonCalendar calendar
    property bool boosted: false
    readonly property real end: x + 480

    x: Math.max(0, (parent.width - 1080) / 2)
    width: 440

    Glow { anchors.centerIn: chest; width: 560; height: 460; color: stand.calendar.chestFull ? Theme.color.glowValue : Theme.color.art; opacity: 0.8 }
    ChestPicture { id: chest; x: 40; y: 30; width: 360; height: 340; calendar: stand.calendar }
    Plate {
        look: "card"
        visible: stand.calendar.hasChest
        y: 392
        width: parent.width
        height: 76

        SkinableImage { id: bolt; visible: stand.boosted; x: 14; y: 16; width: 44; height: 44; address: "icons/bolt" }
        ProgressBar {
            x: bolt.visible ? 66 : 20
            y: 22
            width: parent.width - x - 20
            height: 32
            moveSpeed: 0.5
            showPercent: true
            kind: PlusCalendar2.boosted ? ProgressBar.Value : ProgressBar.Chosen
            progress: stand.calendar.chestProgress
        }
    }
    TimeLeft {
        visible: stand.calendar.hasToday
        anchors.horizontalCenter: parent.horizontalCenter
        y: 484
        size: Theme.size.small
        text: Tr.text("pluscalendar2.next_day", {hours: day.hours, minutes: day.minutes})

        NextDay { id: day }
    }
}
