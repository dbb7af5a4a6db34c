import Casino.Ui

/// Opens the bowl beside the game.
TeaserTile {
    tone: TeaserTile.Sea
    title: Tr.text("zudezuziv.title")
    picture: "zudezuziv/tile"
}
