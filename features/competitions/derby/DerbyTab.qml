import Casino.Derby
import Casino.Racing
import Casino.Ui

/// Opens the derby beside the game.
RaceTab {
    race: Derby
    tone: TeaserTile.Forest
    title: Tr.text("derby.title")
    picture: "derby/tile"
}
