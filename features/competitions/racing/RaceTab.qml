import Casino.Ui

/// Opens a race beside the game, and tells of one that goes on without the player, or whose result waits.
LiveTile {
    line: waiting || (race.live ? Tr.text(time ? "racing.live" : "racing.over") : "")
    brief: waiting ? Tr.text("racing.waits") : line || title
    claimable: race.live && !waiting && !time
}
