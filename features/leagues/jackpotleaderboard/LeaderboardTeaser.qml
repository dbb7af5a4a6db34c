import QtQuick
import Casino.JackpotLeaderboard
import Casino.Play
import Casino.Ui

/// The round among the events and in the bar. Beside a game it opens the list, elsewhere what there is to win.
TeaserTile {
    tone: TeaserTile.Sun
    title: Tr.text("personaljackpotleague.title")
    // Without a time that round is over, and so is the place.
    line: JackpotLeaderboard.ownRank > 0 && time ? Tr.text("personaljackpotleague.your_place", {rank: JackpotLeaderboard.ownRank})
        : Tr.text("personaljackpotleague.teaser")
    brief: claimable ? Tr.text("personaljackpotleague.goal_reached") : time ? title : Tr.text("personaljackpotleague.new_round")
    claimable: JackpotLeaderboard.hasNotification
    picture: "personaljackpotleague/icon"
    endTime: JackpotLeaderboard.roundEnd
    onTimeChanged: if (!time) JackpotLeaderboard.refreshUnasked()
    Component.onCompleted: if (!time) JackpotLeaderboard.refreshUnasked()
    onClickedInPlayScene: if (!locked) PlayScene.showGameTeaser(JackpotLeaderboard.name)
    onClickedInLobbyScene: JackpotLeaderboard.openMainScene()
}
