import Casino.JackpotJourney
import Casino.Ui

/// A page of the banner, where the backend wants one.
TeaserTile {
    tone: TeaserTile.Sky
    title: Tr.text("jackpotjourney.title")
    line: Tr.text("jackpotjourney.tile_line")
    picture: "jackpotjourney/chart"
    onClicked: JackpotJourney.continueJourney()
}
