import Casino.Derby
import Casino.Ui

/// Opens the derby beside the game.
TeaserTile {
    tone: TeaserTile.Forest
    title: Tr.text("derby.title")
    picture: "derby/tile"
}
