import Casino.SpinCup
import Casino.Ui

/// Opens the cup beside the game.
TeaserTile {
    tone: TeaserTile.Sky
    title: Tr.text("spincup.title")
    picture: SpinCup.world + "/tile"
}
