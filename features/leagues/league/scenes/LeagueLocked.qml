import QtQuick
import Casino.League
import Casino.Ui

/// The player's level is too low for the league.
StagePopup {
    id: scene
    title: Tr.text("league.locked_headline", {level: Format.toChipString(League.openLevel)})
    text: Tr.text("league.locked_line1")
    stage: "stages/violet"
    hero: "league/locked crest"
    perks: [
        {picture: "icons/star", amount: "200", text: Tr.text("rewards.leaguepoints", {count: 200})},
        {picture: "league/icons/division_8", text: Tr.text("league.promotion")},
        {picture: "icons/chips", text: Tr.text("league.first_place_reward")}
    ]
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.ok"); onClicked: scene.closeScene() }
}
