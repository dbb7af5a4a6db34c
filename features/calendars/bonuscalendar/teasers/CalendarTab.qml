import Casino.BonusCalendar
import Casino.Ui

/// Opens the panel beside a game.
TeaserTile {
    tone: TeaserTile.Orchid
    title: Tr.text(BonusLook.textKey("title"))
    brief: DailyBonusCalendar.currency
    picture: `dailybonuscalendar${DailyBonusCalendar.theme.name}/tile`
    progress: DailyBonusCalendar.levelProgress
}
