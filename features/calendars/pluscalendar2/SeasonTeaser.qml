import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// The backend's picture of a season. Without the picture it is a plain tile that still works.
TeaserTile {
    id: tile

    readonly property var given: teaser.parameters
    readonly property SeasonCalendar calendar: PlusCalendar2.calendar(given.param1 ?? "")
    readonly property bool sells: given.param3 === "plusscene"
    readonly property string assetUrl: given.assetUrl ?? ""
    readonly property bool isPoster: teaser.type === TeaserType.Big
    /// The picture of a booth is one for all languages, so the booth itself says the name.
    readonly property bool isBooth: teaser.type === TeaserType.Feature

    tone: ({reef: TeaserTile.Sea, blossom: TeaserTile.Rose, volcano: TeaserTile.Sun})[calendar.theme] ?? TeaserTile.Violet
    title: sells ? Tr.text("pluscalendar2.go_ultimate") : Tr.text(calendar.titleKey)
    line: sells ? Tr.text("pluscalendar2.page_ultimate_text", {days: calendar.daysTotal}) : Tr.text("pluscalendar2.tile_line")
    picture: isBooth && image.ready ? "" : `pluscalendar2/${calendar.theme}/${sells ? "hero" : "logo"}`
    badge: !sells && calendar.hasCollectables ? "!" : ""
    progress: -1
    callToAction: Tr.text("pluscalendar2.look")
    plain: assetUrl === "" || image.hasFailed || isBooth
    teaserAction: given.action ?? ""
    parameters: [given.param1 ?? "", given.param2 ?? "", given.param3 ?? ""]

    RemoteImage {
        id: image
        readonly property int margin: tile.isPoster ? 5 : 0
        x: tile.isBooth ? (tile.width - width) / 2 : margin
        y: tile.isBooth ? 16 : margin
        width: tile.isBooth ? 78 : tile.width - 2 * margin
        height: tile.isBooth ? 78 : tile.height - 2 * margin
        url: tile.assetUrl
        radius: tile.isPoster ? Theme.radius.offer - 5 : Theme.radius.tile
        fills: true
        whole: !tile.isPoster && !tile.isBooth
    }
    BusyRing { visible: !tile.plain && !image.ready; anchors.centerIn: parent; width: 36; height: 36 }
    TimeLeft {
        visible: !tile.plain && tile.time !== "" && (!tile.isPoster || tile.height > 110) // else it covers the name
        x: tile.isPoster ? 20 : 10
        y: parent.height - height - (tile.isPoster ? 16 : 7)
        size: tile.isPoster ? Theme.size.small : 12
        text: tile.time
    }
}
