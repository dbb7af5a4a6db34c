import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// Counts down to a season that the backend announces, and then invites to look at it.
TeaserTile {
    id: tile

    readonly property var given: teaser.parameters
    readonly property var words: given["parameters"] ?? []

    function date(place: int): date {
        return new Date((Number(words[place]) || NaN) * 1000);
    }

    tone: TeaserTile.Sea
    endTime: given["eventEnd"] ?? teaser.endTime
    title: Tr.text("journey-worlds.title")
    picture: "journeyworlds/tile"
    line: countdown.running ? Tr.text("journey-worlds.starting_in") + " " + countdown.text : Tr.text("journey-worlds.check_out")
    callToAction: countdown.running ? "" : Tr.text("journey-worlds.check_out")
    teaserAction: given["action"] ?? ""
    onClicked: JourneyScenes.openAnnouncement(words[0] ?? "", "", date(1), date(2))

    Countdown { id: countdown; until: tile.endTime }
}
