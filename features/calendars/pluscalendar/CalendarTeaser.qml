import Casino.PlusCalendar
import Casino.Ui

/// Starts the last game with the calendar beside it.
TeaserTile {
    tone: TeaserTile.Ember
    title: Tr.text(PlusCalendar.key("title"))
    line: Tr.text(PlusCalendar.key("line"))
    picture: "pluscalendar/tile"
    progress: PlusCalendar.today.number > 0 ? PlusCalendar.today.progress : -1
    progressLabel: Math.floor(PlusCalendar.today.progress * 100 + 0.001) + "%"
    claimable: PlusCalendar.hasCollectable
    brief: claimable ? Tr.text(PlusCalendar.key("collect")) : title
    teaserAction: "start_last_game_with_event"
    parameters: ["plus-calendar"]
}
