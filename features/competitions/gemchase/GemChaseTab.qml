import QtQuick
import Casino.GemChase
import Casino.Ui

/// Goes on while the panel is closed: the time and the gems of the round, then the place that was reached.
TeaserTile {
    id: tile

    readonly property bool racing: GemChase.racing && clock.running

    tone: TeaserTile.Orchid
    title: Tr.text("gemchase.title")
    picture: "zuduziraziv/tile"
    line: GemChase.hasResult ? Tr.text("racing.place", {place: GemChase.lastPlace})
        : racing ? Tr.text("gemchase.gems", {gems: GemChase.player.coins})
        : ""
    brief: GemChase.hasResult ? GemChase.placeText(GemChase.lastPlace) : racing ? GemChase.player.coins : title
    time: racing ? clock.text : ""
    badge: GemChase.hasResult || racing ? "!" : ""

    Countdown { id: clock; until: GemChase.roundEnd }
    GemBar {
        visible: tile.racing
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 4 }
        level: GemChase.level
    }
}
