import QtQuick
import Casino.BetRoulette
import Casino.Ui

/// Who plays and who watches, for the help.
Column {
    spacing: Theme.space.row

    RouletteCounter {
        scale: 1.4
        anchors.horizontalCenter: parent.horizontalCenter
        picture: "betroulette/people"
        text: BetRoulette.currentPlayers + "/" + BetRoulette.maxPlayers
        name: Tr.text("bet-roulette.players")
    }
    Item { width: 1; height: 8 }
    RouletteCounter {
        scale: 1.4
        anchors.horizontalCenter: parent.horizontalCenter
        picture: "betroulette/eye"
        text: BetRoulette.viewers
        name: Tr.text("bet-roulette.viewers")
    }
}
