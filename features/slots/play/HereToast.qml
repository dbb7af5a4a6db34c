import QtQuick
import Casino.Ui

/// The player has asked for the game that he plays: what counts there.
Toast {
    property string game
    property string bet

    width: 460
    icon: "icons/chips"
    text: bet ? Tr.text("play.here_jackpot", {game, bet}) : Tr.text("play.here", {game})
}
