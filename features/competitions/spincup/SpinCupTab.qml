import Casino.SpinCup
import Casino.Racing
import Casino.Ui

/// Opens the cup beside the game.
RaceTab {
    race: SpinCup
    tone: TeaserTile.Sky
    title: Tr.text("spincup.title")
    picture: SpinCup.world + "/tile"
}
