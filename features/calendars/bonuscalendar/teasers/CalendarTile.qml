import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// Leads to the door in front of which the player stands.
TeaserTile {
    tone: TeaserTile.Orchid
    title: Tr.text(BonusLook.textKey("title"))
    picture: `dailybonuscalendar${DailyBonusCalendar.theme.name}/tile`
    line: Tr.text("dbc_default.tile_line")
    progress: DailyBonusCalendar.levelProgress
    progressLabel: Math.floor(100 * DailyBonusCalendar.levelProgress) + "%"
    callToAction: Tr.text("dbc_default.open")
    onClicked: if (!locked) DailyBonusCalendar.showCalendar(true)
}
