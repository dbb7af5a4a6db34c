import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// Leads to the door in front of which the player stands.
TeaserTile {
    tone: TeaserTile.Orchid
    title: Tr.text(BonusLook.textKey("title"))
    picture: `dailybonuscalendar${DailyBonusCalendar.theme.name}/tile`
    line: Tr.text("dbc_default.tile_line")
    callToAction: Tr.text("dbc_default.open")
    onClicked: if (!locked) DailyBonusCalendar.showCalendar(true)
}
