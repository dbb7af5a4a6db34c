import Casino.JackpotJourney
import Casino.Play
import Casino.Ui

/// The sea chart among the events, with its stars.
TeaserTile {
    tone: TeaserTile.Sky
    title: Tr.text("jackpotjourney.title")
    line: Tr.text(JackpotJourney.underWay ? "jackpotjourney.tile_running" : "jackpotjourney.tile_line")
    picture: "jackpotjourney/chart"
    progress: JackpotJourney.starsTotal > 0 ? JackpotJourney.starsCollected / JackpotJourney.starsTotal : 0
    progressLabel: JackpotJourney.stars
    onClickedInLobbyScene: if (!locked) JackpotJourney.openJourneyMap()
    onClickedInPlayScene: if (!locked) PlayScene.showGameTeaser(JackpotJourney.name)
}
