import Casino.FootballCup
import Casino.Ui

/// Counts down to the match of the player's country.
TeaserTile {
    tone: TeaserTile.Forest
    title: Tr.text("worldcup.title")
    line: Tr.text("worldcup.up_to", {amount: FootballCup.maxBonus})
    picture: "worldcup/icon"
    time: kickOff.running ? Format.readable(kickOff.left, 1) : ""
    onClicked: if (!locked) FootballCup.showMainScene()

    Countdown { id: kickOff; until: FootballCup.match.start }
}
