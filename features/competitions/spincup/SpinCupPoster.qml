import Casino.Racing
import Casino.SpinCup
import Casino.Ui

RaceTile {
    race: SpinCup
    title: Tr.text("spincup.title")
    picture: SpinCup.world + "/tile"
    line: Tr.text("spincup.line")
}
