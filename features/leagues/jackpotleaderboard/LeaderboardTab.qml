import Casino.JackpotLeaderboard
import Casino.Ui

/// Opens the list beside the game.
TeaserTile {
    tone: TeaserTile.Sun
    title: Tr.text("personaljackpotleague.title")
    picture: "personaljackpotleague/icon"
    line: JackpotLeaderboard.ownRank > 0 ? Tr.text("personaljackpotleague.place", {rank: JackpotLeaderboard.ownRank}) : ""
    time: ""
}
