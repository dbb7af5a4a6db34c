import Casino.BetRoulette
import Casino.Ui

/// Introduces the pot, once a day. Who knows it hears that it is filling again.
StagePopup {
    id: scene

    title: Tr.text("bet-roulette.title")
    text: Tr.text(parameter.again ? "bet-roulette.again" : "bet-roulette.intro")
    stage: "stages/rose"
    hero: "betroulette/hero"
    help: "betroulette/scenes/helpscene"
    perks: [
        {picture: "betroulette/help stake", text: Tr.text("bet-roulette.intro_stake")},
        {picture: "betroulette/help slice", text: Tr.text("bet-roulette.intro_slice")},
        {picture: "icons/trophy", text: Tr.text("bet-roulette.intro_win")}
    ]
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("bet-roulette.place_bet")
        onClicked: {
            BetRoulette.openPanel();
            scene.closeScene();
        }
    }
}
