import Casino.HighrollerDuel
import Casino.Ui

/// Opens the duel beside the game.
TeaserTile {
    tone: TeaserTile.Ruby
    title: Tr.text("highrollerduel.title")
    picture: "highrollerduel/swords"
    line: HighrollerDuel.victoryBonus
    time: ""
}
