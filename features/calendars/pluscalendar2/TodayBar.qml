import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// How far the day has come, and with the day done how far its chest. A tap leads to the chest.
TapPlate {
    id: bar

    required property SeasonCalendar calendar

    look: "card"
    width: 252
    height: 82
    onTapped: PlusCalendar2.show("overchargescene2", calendar.slug)

    Accessible.role: Accessible.Button
    Accessible.name: label.text + " " + percent.text
    Accessible.onPressAction: bar.click()

    SkinableImage {
        id: bolt
        visible: PlusCalendar2.boosted
        x: 10
        y: 11
        width: 28
        height: 28
        address: "icons/bolt"
    }
    Label {
        id: label
        x: bolt.visible ? 40 : 16
        y: 13
        width: percent.x - x - 6
        text: Tr.text(bar.calendar.chestFills ? "pluscalendar2.chest" : "pluscalendar2.today")
    }
    Amount {
        id: percent
        x: 172 - width
        y: 9
        text: Math.floor(bar.calendar.progress * 100 + 0.001) + "%"
        font.pixelSize: 27
    }
    ProgressBar {
        x: 14
        y: 48
        width: 158
        height: 22
        moveSpeed: 0.5
        progress: bar.calendar.progress
        kind: bar.calendar.chestFills ? ProgressBar.Chosen : ProgressBar.Value
    }
    ChestPicture { visible: bar.calendar.hasChest; x: 176; y: 8; width: 70; height: 66; calendar: bar.calendar }
}
