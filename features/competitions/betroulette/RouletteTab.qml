import Casino.BetRoulette
import Casino.Ui

/// Opens the pot beside the game.
TeaserTile {
    tone: TeaserTile.Ruby
    title: Tr.text("bet-roulette.title")
    picture: "betroulette/tile"
    badge: BetRoulette.hasNotification ? "!" : ""
}
