import Casino.Penthouse
import Casino.Ui

TeaserTile {
    title: Tr.text("penthouseparty.title")
    picture: "penthouseparty/tile"
    line: Tr.text("penthouseparty.intro")
    onClicked: if (!locked) PenthouseParty.openFromTile()
}
