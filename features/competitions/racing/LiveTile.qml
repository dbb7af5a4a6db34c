import Casino.Racing
import Casino.Ui

/// The tile of a race. Nobody knows how long the player waits for rivals: it says so then, and has no clock.
TeaserTile {
    required property RaceEvent race
    readonly property string waiting: race.waiting ? Tr.text("racing.rivals") : ""

    endTime: race.waiting ? new Date(NaN) : teaser.endTime
    brief: waiting || title
}
