import Casino.Penthouse
import Casino.Ui

TeaserTile {
    title: Tr.text("penthouseparty.title")
    picture: "penthouseparty/tile"
    line: Tr.text("penthouseparty.intro")
    brief: claimable ? Tr.text("penthouseparty.won") : title
    claimable: PenthouseParty.hasNotification
    onClicked: if (!locked) PenthouseParty.openFromTile()
}
