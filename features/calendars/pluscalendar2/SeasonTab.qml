import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// Beside a game: how far today is, or with it done the chest, and the time that is left.
TeaserTile {
    id: tile

    readonly property var given: teaser.parameters
    readonly property SeasonCalendar calendar: PlusCalendar2.calendar(given.param1 ?? "")
    readonly property bool charges: calendar.hasChest && calendar.today.freeTaken
    /// The day is done, and the chest is for players with the ultimate pass.
    readonly property bool isShut: charges && !calendar.chestOpen && calendar.today.progress >= 1

    tone: PlusCalendar2.boosted ? TeaserTile.Sun : TeaserTile.Sea
    title: Tr.text(calendar.titleKey)
    line: Tr.text("pluscalendar2.day_left", {hours: day.hours, minutes: day.minutes})
    brief: isShut ? "" : Math.floor(progress * 100 + 0.001) + "%"
    picture: charges ? "pluscalendar2/chest" : `pluscalendar2/${calendar.theme}/logo`
    badge: calendar.hasCollectables ? "!" : ""
    endTime: PlusCalendar2.dayEnd
    progress: isShut ? -1 : charges && calendar.today.progress >= 1 ? calendar.chestProgress : calendar.today.progress
    progressLabel: brief
    teaserAction: given.action ?? ""
    parameters: [calendar.slug, calendar.theme, ""]

    NextDayItem { id: day }
    SkinableImage { visible: tile.isShut; x: tile.width * 0.54; y: tile.tight ? 38 : 54; width: 28; height: 28; address: "icons/lock" }
    SkinableImage { visible: PlusCalendar2.boosted; x: 4; y: 4; width: 28; height: 28; address: "icons/bolt" }
}
