import QtQuick
import Casino.JackpotBet
import Casino.JackpotSpins
import Casino.Ui

/// For a jackpot that only bought spins can win: offers them, then asks for the bet. Whoever is on the way to a feature
/// beside the game has come for that, and isn't asked to buy.
BetPopup {
    id: scene

    property spinsOffer offer: JackpotSpins.offer(game)
    readonly property bool offers: offer.open && !parameter.event

    function goOn() {
        const bets = Array.from(BetOptions.of(session, false));
        if (!(offer.open && !parameter.event) && bets.length === 0) // `offers` may not know of the offer yet
            closeScene("0");
    }

    jackpots: 1
    fact: offer.open && !offers ? Tr.text("jackpotbet.hint")
        : Tr.text("jackpotbet.description", {minBet: BetOptions.jackpotBet(session)})
    marksBets: false
    asksForBet: !offers
    title: offers ? Tr.text("jackpotbet.spins_title") : betTitle
    onOfferChanged: goOn()
    // The buttons of the offer stand beside the one that plays for the chosen bet, which shows when these are gone.
    buttons: [
        DefaultButton {
            visible: scene.offers
            height: visible ? Theme.measure.hero : 0
            text: Tr.text("jackpotbet.without")
            onClicked: scene.closeScene("0")
        },
        BuyButton {
            visible: scene.offers
            height: visible ? Theme.measure.hero : 0
            tier: scene.offer.forJokers ? 0 : scene.offer.tier
            buysOnClick: false
            text: scene.offer.forJokers ? Tr.text("jackpotbet.buy") : priceText
            follows: JackpotSpins.buying
            onClicked: JackpotSpins.buy(scene.game)
        }
    ]

    Connections {
        target: GamesManager
        function onJackpotChanged(game) {
            if (game === scene.game)
                scene.offer = JackpotSpins.offer(game);
        }
    }
    SpinsCard {
        visible: scene.offers
        width: parent?.width ?? 0
        offer: scene.offer
    }
}
