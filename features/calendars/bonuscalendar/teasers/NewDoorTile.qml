import Casino.BonusCalendar
import Casino.Ui

/// Today's door is still closed.
TeaserTile {
    tone: TeaserTile.Orchid
    title: Tr.text("dbc_default.new_door")
    line: Tr.text(BonusLook.textKey("title"))
    picture: `dailybonuscalendar${DailyBonusCalendar.theme.name}/tile`
    onClicked: if (!locked) DailyBonusCalendar.showCalendar(true)
}
