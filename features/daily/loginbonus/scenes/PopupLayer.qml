import QtQuick
import Casino.Ui

/// Bad news about the chain.
StagePopup {
    id: scene

    needs: ["slug"]
    closable: false
    title: Tr.text("dailyLoginBonus.popup_title")
    text: Tr.text(String(parameter.slug))
    stage: "stages/violet"
    hero: String(parameter.slug).endsWith("joker") ? "icons/joker" : "dailyloginbonus/hourglass"
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.ok"); onClicked: scene.closeScene() }
}
