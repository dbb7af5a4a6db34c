import Casino.PersonalJackpot
import Casino.Ui

/// A draw with fewer numbers than there could be: does the player mean it?
StagePopup {
    id: scene

    readonly property int count: PersonalJackpot.numbersCollected.length

    title: Tr.text("personaljackpot.warning")
    text: Tr.text(count === 1 ? "personaljackpot.warning_one" : "personaljackpot.warning_text", {amount: count})
    stage: "personaljackpot/stage"
    hero: "personaljackpot/few balls"
    buttons: [
        DefaultButton { text: Tr.text("personaljackpot.no"); onClicked: scene.closeScene(false) },
        DefaultButton { kind: DefaultButton.Primary; costs: true; text: Tr.text("personaljackpot.yes"); onClicked: scene.closeScene(true) }
    ]
}
