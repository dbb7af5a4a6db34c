import Casino.JackpotJourney
import Casino.Ui

/// The way to the chart beside a game.
TeaserTile {
    tone: TeaserTile.Sky
    title: Tr.text("jackpotjourney.title")
    brief: JackpotJourney.underWay ? JackpotJourney.stars : title
    picture: "jackpotjourney/chart"
}
