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
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.ok"); onClicked: scene.closeScene() }

    Paragraph { width: parent.width; text: Tr.text("league.locked_line2", {amount: 200}) }
}
