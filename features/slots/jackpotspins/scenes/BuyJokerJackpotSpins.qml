import Casino.JackpotSpins
import Casino.Ui

SpinsOfferPopup {
    id: scene

    needs: ["gameSlug"]
    game: parameter.gameSlug ?? ""
    stage: "stages/rose"
    hero: "jackpotspins/joker"
    text: Tr.text("jackpotspins.joker_text")
    buttons: DefaultButton {
        kind: DefaultButton.Price
        icon: "icons/joker"
        text: scene.offer.jokers
        name: Tr.text("jackpotspins.buy")
        follows: JackpotSpins.buying
        onClicked: scene.buy()
    }
}
