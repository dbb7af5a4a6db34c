import QtQuick
import Casino.Gallery
import Casino.Ui

StagePopup {
    id: scene

    title: Words.say("Prizes")
    text: Words.say("A key opens the chest.")
    stage: "stages/violet"
    hero: "gallery/chest"
    ribbon: Words.say("Today")
    perks: [
        {picture: "chips/4", amount: "2.5M", text: Tr.text("div.chips")},
        {picture: "icons/jokers", amount: "5", text: Tr.text("div.jokers")}
    ]
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Words.say("Collect"); onClicked: scene.closeScene() }
}
