import Casino.SpinCup
import Casino.Ui

TeaserTile {
    title: Tr.text("spincup.title")
    picture: SpinCup.world + "/tile"
    line: Tr.text("spincup.line")
    onClicked: if (!locked) SpinCup.openHelp()
}
