import Casino.Ui

/// Opens a race beside the game, and tells of one that goes on without the player.
TeaserTile {
    required property var race

    line: race.live && time ? Tr.text("racing.live") : ""
    brief: line || title
}
