import Casino.Ui

/// Opens a race beside the game, and tells of one that goes on without the player, or whose result waits.
LiveTile {
    line: waiting || (over ? Tr.text("racing.over") : race.live && (time || race.endless) ? Tr.text("racing.live") : "")
    brief: waiting ? Tr.text("racing.waits") : line || title
}
