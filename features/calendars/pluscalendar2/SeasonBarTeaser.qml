import Casino.PlusCalendar2
import Casino.Ui

/// The season that ends last, in the bar.
TeaserTile {
    readonly property SeasonCalendar calendar: PlusCalendar2.latest

    tone: TeaserTile.Sea
    title: Tr.text(calendar.titleKey)
    brief: calendar.hasCollectables ? Tr.text("pluscalendar2.collect") : title
    line: Tr.text("pluscalendar2.tile_line")
    picture: `pluscalendar2/${calendar.theme}/logo`
    badge: calendar.hasCollectables ? "!" : ""
    claimable: calendar.hasCollectables
    onClicked: if (!locked) PlusCalendar2.openMainScene([calendar.slug, calendar.theme, ""])
}
