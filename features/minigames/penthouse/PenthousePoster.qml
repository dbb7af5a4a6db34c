import Casino.Penthouse
import Casino.Ui

TeaserTile {
    title: Tr.text("penthouseparty.title")
    picture: "penthouseparty/hero"
    line: Tr.text("penthouseparty.intro")
    onClicked: if (!locked) PenthouseParty.openInfo()
}
