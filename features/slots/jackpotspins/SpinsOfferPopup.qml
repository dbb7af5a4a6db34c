import QtQuick
import Casino.JackpotSpins
import Casino.Ui

/// Offers more spins beside a game. The purchase goes on when it has closed.
StagePopup {
    id: scene

    property string game
    /// As it stands now: what is shown is what is paid.
    property spinsOffer offer

    function refresh() {
        offer = JackpotSpins.offer(game);
    }
    function buy() {
        closeScene();
        JackpotSpins.buy(game);
    }

    title: Tr.text("jackpotspins.title")
    ribbon: Tr.text("jackpotspins.spins", {spins: offer.spins})
    perks: [
        {picture: "icons/free spins", text: Tr.text("jackpotspins.per_package"), amount: offer.spins},
        {picture: "icons/chips", text: Tr.text("jackpot.type_jackpot"), amount: jackpot.text} // of chips, also where it is called "Joker"
    ]
    Component.onCompleted: refresh()

    JackpotView { id: jackpot; game: scene.game }
    Connections {
        target: GamesManager
        function onJackpotChanged(game) {
            if (game === scene.game)
                scene.refresh();
        }
    }
}
