import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// How long the calendar lasts. In its last week it leads to the plus pass.
TapPlate {
    id: tile

    readonly property bool lastWeek: countdown.left <= 7 * 24 * 3600
    readonly property string told: Tr.text("dbc_default.time_left", {timeleft: Format.readable(countdown.left, 1)})

    look: lastWeek ? "pill value" : "pill"
    width: 176
    height: 48
    interactable: lastWeek && DailyBonusCalendar.plusOffered
    onTapped: DailyBonusCalendar.showPlusLayer()

    Accessible.role: interactable ? Accessible.Button : Accessible.StaticText
    Accessible.name: told
    Accessible.onPressAction: tile.click()

    Countdown { id: countdown; until: DailyBonusCalendar.end }
    Glyph {
        x: 14
        anchors.verticalCenter: parent.verticalCenter
        width: 19
        height: 19
        name: "clock"
        color: words.color
        thickness: 0.13
    }
    Caption {
        id: words
        x: 40
        anchors.verticalCenter: parent.verticalCenter
        width: tile.width - x - 12
        text: tile.told
        family: Theme.font.text
        size: Theme.size.text
        color: Ink.main
    }
}
