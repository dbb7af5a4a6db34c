import QtQuick
import Casino.League
import Casino.Profile
import Casino.Ui

/// The player's division in the wardrobe, with the way it goes.
ProfileFeature {
    title: Tr.text("league.league")
    available: League.division > 0
    inactiveText: Tr.text("loyalty.nostatus")
        + (UserData.level < League.openLevel ? ". " + Tr.text("league.locked", {level: Format.toChipString(League.openLevel)}) : "")
    bigIcon: "league/pp_liga_" + League.division
    smallIcon: "profile/profile_icon_league_" + ["stay", "up", "down"][League.rankingProgression]
    status: Tr.text("league.division_" + League.division)
    detail: Tr.text("league.time_left") + " " + Format.readable(season.left, 2) // which the bar shows
    progress: League.seasonSeconds > 0 ? season.left / League.seasonSeconds : 0
    onOpenFeature: League.openLeague()

    Countdown { id: season; until: League.seasonEnd }
}
