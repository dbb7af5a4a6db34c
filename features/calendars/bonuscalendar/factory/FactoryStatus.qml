import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// How the factory stands, for the other pages of the calendar.
TapPlate {
    id: status

    signal clicked

    look: "card"
    width: 364
    height: 76
    onTapped: clicked()

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("dbc_default.factory") + " " + BonusFactory.storedText
    Accessible.onPressAction: status.click()

    SkinableImage { x: 8; y: -10; width: 78; height: 78; address: "dailybonuscalendar/factory" }
    Caption { id: stored; x: 96; y: 8; text: BonusFactory.storedText; color: Ink.value; size: Theme.size.section }
    SkinableImage { x: stored.x + stored.width + 6; y: 8; width: 28; height: 28; address: "icons/trophy" }
    Caption {
        x: status.width - width - 18
        y: 14
        width: Math.min(implicitWidth, 140)
        text: Tr.text("dbc_default.an_hour", {amount: BonusFactory.perHour})
        family: Theme.font.text
        size: Theme.size.least
        color: Ink.main
    }
    ProgressBar { x: 96; y: 47; width: 168; height: 16; moveSpeed: 0.3; progress: BonusFactory.full ? 1 : BonusFactory.progress }
    TimeLeft {
        x: status.width - width - 14
        y: 40
        size: Theme.size.least
        done: BonusFactory.full
        text: BonusFactory.full ? Tr.text("dbc_default.full") : BonusFactory.readyIn
        visible: text !== ""
    }
}
