import Casino.Racing
import Casino.SpinCup
import Casino.Ui

RaceTile {
    race: SpinCup
    tone: TeaserTile.Sky
    title: Tr.text("spincup.title")
    picture: SpinCup.world + "/tile"
    line: Tr.text("spincup.line")
}
