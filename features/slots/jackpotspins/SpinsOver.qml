import Casino.JackpotSpins
import Casino.Ui

/// The last bought spin is played, and what follows is a usual one.
Toast {
    property string game

    width: 520
    icon: "icons/warning"
    text: Tr.text("jackpotspins.over")
    action: Tr.text("jackpotspins.get")
    onClicked: JackpotSpins.showOffer(game)
}
