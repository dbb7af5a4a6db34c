import Casino.PersonalJackpot
import Casino.Ui

/// A draw with fewer numbers than there could be: does the player mean it?
StagePopup {
    id: scene
    title: Tr.text("personaljackpot.warning")
    text: Tr.text("personaljackpot.warning_text", {amount: PersonalJackpot.numbersCollected.length})
    stage: "personaljackpot/stage"
    hero: "personaljackpot/few balls"
    buttons: [
        DefaultButton { text: Tr.text("personaljackpot.no"); onClicked: scene.closeScene(false) },
        DefaultButton { kind: DefaultButton.Primary; text: Tr.text("personaljackpot.yes"); onClicked: scene.closeScene(true) }
    ]
}
