import Casino.Ui

/// Opens a race beside the game, and tells of one that goes on without the player.
TeaserTile {
    required property var race

    line: race.live ? Tr.text("racing.live") : ""
    brief: line || title
    endTime: race.live ? new Date(NaN) : teaser.endTime // the race's own end is not known while its panel is closed
}
