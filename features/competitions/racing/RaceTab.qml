import Casino.Ui

/// Opens a race beside the game, and tells of one that goes on without the player, or whose result waits.
TeaserTile {
    required property var race

    line: !race.live ? "" : Tr.text(time ? "racing.live" : "racing.over")
    brief: line || title
    claimable: race.live && !time
}
