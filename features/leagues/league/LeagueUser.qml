import QtQuick
import Casino.League
import Casino.Ui

/// A ranked player.
ListRow {
    required property leagueRow row

    place: row.rank
    player: row.player
    name: row.name
    line: Tr.text("profile.level", {level: row.level})
    points: row.points
    pointsIcon: "league/points"
    reward: row.reward
    own: row.own
}
