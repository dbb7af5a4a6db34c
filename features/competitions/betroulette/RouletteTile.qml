import Casino.BetRoulette
import Casino.Ui

TeaserTile {
    tone: TeaserTile.Ruby
    title: Tr.text("bet-roulette.title")
    picture: "betroulette/tile"
    line: Tr.text("bet-roulette.line")
    onClicked: if (!locked) BetRoulette.openPanel()
}
