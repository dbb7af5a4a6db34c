import QtQuick
import Casino.League
import Casino.Profile
import Casino.Ui

/// The player's division on the profile.
ProfileV2Feature {
    title: Tr.text("league.league")
    available: League.division > 0
    featureIcon: "league/pp_liga_" + (League.division || 11)
    featureStatus: available ? Tr.text("league.division_" + League.division) : Tr.text("loyalty.nostatus")
    onOpenFeature: League.openLeague()
}
