import Casino.League
import Casino.Ui

/// The same in the head of a panel.
IconButton {
    visible: League.offered
    icon: "league/pp_liga_" + League.division
    name: Tr.text("league.league")
    onClicked: League.openLeague()
}
