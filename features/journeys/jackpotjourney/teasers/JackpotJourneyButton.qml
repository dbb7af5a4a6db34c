import Casino.JackpotJourney
import Casino.Ui

/// The journey in the bar: its stars, or that it can begin or be collected.
TeaserTile {
    tone: TeaserTile.Sky
    title: Tr.text("jackpotjourney.title")
    picture: "jackpotjourney/chart"
    claimable: JackpotJourney.collectable
    brief: JackpotJourney.collectable ? Tr.text("jackpotjourney.milestoneview_collect")
        : JackpotJourney.underWay ? JackpotJourney.stars
        : Tr.text("jackpotjourney.bottombar_start")
    line: brief
    progress: JackpotJourney.underWay && !JackpotJourney.collectable ? JackpotJourney.starsCollected / JackpotJourney.starsTotal : -1
    progressLabel: JackpotJourney.stars
    onClicked: if (!locked) JackpotJourney.continueJourney()
}
