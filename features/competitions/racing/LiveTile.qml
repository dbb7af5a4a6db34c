import Casino.Racing
import Casino.Ui

/// The tile of a race. Nobody knows how long the player waits for rivals: it says so then, and has no clock. Nor has a
/// race whose result waits, or whose end isn't told.
TeaserTile {
    required property RaceEvent race
    readonly property string waiting: race.waiting ? Tr.text("racing.rivals") : ""
    /// In an open panel the last lap may still be on its way.
    readonly property bool over: race.live && !waiting && !race.endless && !time && race.hasNotification

    endTime: race.waiting || race.endless ? new Date(NaN) : teaser.endTime
    brief: waiting || (over ? Tr.text("racing.over") : title)
    claimable: over
}
