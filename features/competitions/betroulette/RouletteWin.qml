import QtQuick
import Casino.BetRoulette
import Casino.Ui

/// Somebody has won a pot. A tap leads to the next one.
Toast {
    id: toast

    property var winner
    property string wager
    property string win

    icon: "betroulette/tile"
    text: Tr.text(
        "bet-roulette.win_notification",
        {playerName: winner?.name || Tr.text("bet-roulette.someone"), amountWager: wager, amountWin: win + "\u00A0" + Markup.icon("chips")}
    )
    action: Tr.text("teaser.play")
    implicitWidth: 560
    onClicked: BetRoulette.openPanel()

    AvatarDisc { x: 8; anchors.verticalCenter: parent.verticalCenter; width: 56; player: toast.winner }
}
