import Casino.Ui

/// Opens the drum beside the game.
TeaserTile {
    tone: TeaserTile.Sky
    title: Tr.text("blitzbingo.title")
    picture: "blitzbingo/tile"
}
