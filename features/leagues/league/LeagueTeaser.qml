import QtQuick
import Casino.League
import Casino.Ui

/// The league among the events: the player's crest, and how long the season lasts.
TeaserTile {
    id: tile
    tone: TeaserTile.Violet
    title: Tr.text("league.league")
    line: League.division > 0 ? Tr.text("league.standing", {league: Tr.text("league.division_" + League.division), rank: League.rankText})
        : Tr.text("loyalty.nostatus")
    brief: League.division > 0 ? Tr.text("league.place", {rank: League.rankText}) : title
    picture: "league/teaser/league_" + League.division
    progress: League.seasonSeconds > 0 ? season.left / League.seasonSeconds : -1
    progressLabel: Format.readable(season.left, 1)
    onClicked: if (!locked) League.openLeague()

    Countdown { id: season; until: League.seasonEnd }
}
