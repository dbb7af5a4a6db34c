import Casino.Ui

/// Opens a race beside the game, and tells of one that goes on without the player, or whose result waits.
LiveTile {
    /// In an open panel the last lap may still be on its way.
    readonly property bool over: race.live && !waiting && !time && race.hasNotification

    line: waiting || (over ? Tr.text("racing.over") : race.live && time ? Tr.text("racing.live") : "")
    brief: waiting ? Tr.text("racing.waits") : line || title
    claimable: over
}
