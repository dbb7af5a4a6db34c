import Casino.JackpotSpins
import Casino.Ui

SpinsOfferPopup {
    id: scene

    needs: ["jumboData"]
    game: parameter.jumboData?.game ?? ""
    stage: "stages/sky"
    hero: "jackpotspins/jumbo"
    text: Tr.text("jackpotspins.jumbo_text")
    buttons: BuyButton {
        tier: scene.offer.tier
        buysOnClick: false
        follows: JackpotSpins.buying
        onClicked: scene.buy()
    }
}
