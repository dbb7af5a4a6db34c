import Casino.Ui

/// Opens the lift beside the game.
TeaserTile {
    title: Tr.text("penthouseparty.title")
    picture: "penthouseparty/tile"
}
