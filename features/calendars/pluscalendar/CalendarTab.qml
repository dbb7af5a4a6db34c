import QtQuick
import Casino.PlusCalendar
import Casino.Ui

TeaserTile {
    tone: TeaserTile.Ember
    title: Tr.text(PlusCalendar.key("title"))
    brief: progressLabel
    picture: "pluscalendar/tile"
    progress: PlusCalendar.today.number > 0 ? PlusCalendar.today.progress : -1
    progressLabel: Math.floor(PlusCalendar.today.progress * 100 + 0.001) + "%"
    badge: PlusCalendar.hasCollectable ? "!" : ""

    SkinableImage { visible: PlusCalendar.boosted; x: 4; y: 4; width: 28; height: 28; address: "icons/bolt" }
}
