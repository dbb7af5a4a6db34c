import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// The chest on its rock, how full it is, and when the next day begins.
SeasonStage {
    id: stage

    required property SeasonCalendar calendar
    property bool boosted: false
    readonly property bool full: calendar.chestFull && calendar.chestOpen

    theme: calendar.theme
    light: full ? 0.95 : 0.6
    upright: true
    thing: [
        ChestPicture { x: 140; y: 446 - height; width: 420; height: stage.full ? 420 : 385; great: true; calendar: stage.calendar },
        SkinableImage { visible: stage.full; x: 104; y: 326; width: 136; height: 136; address: "chips/2" },
        SkinableImage {
            visible: stage.full
            x: 462
            y: 326
            width: 136
            height: 136
            mirror: true
            address: "chips/2"
        },
        Plate {
            look: "card"
            visible: stage.calendar.hasChest || stage.calendar.hasToday
            x: 350 - width / 2
            y: 456
            width: 460
            height: stage.calendar.hasChest && stage.calendar.hasToday ? 92 : 64

            SkinableImage {
                id: bolt
                visible: stage.boosted && stage.calendar.hasChest
                x: 10
                y: 10
                width: 44
                height: 44
                address: "icons/bolt"
            }
            ProgressBar {
                visible: stage.calendar.hasChest
                x: bolt.visible ? 58 : 20
                y: 16
                width: parent.width - x - 20
                height: 32
                moveSpeed: 0.5
                showPercent: true
                kind: PlusCalendar2.boosted || stage.full ? ProgressBar.Value : ProgressBar.Chosen
                progress: stage.calendar.chestProgress
            }
            TimeLeft {
                visible: stage.calendar.hasToday
                anchors.horizontalCenter: parent.horizontalCenter
                y: parent.height - height - 6
                size: Theme.size.small
                text: Tr.text("pluscalendar2.next_day", {hours: day.hours, minutes: day.minutes})

                NextDay { id: day }
            }
        }
    ]
}
