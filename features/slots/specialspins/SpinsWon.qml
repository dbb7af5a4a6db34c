import QtQuick
import Casino.Ui

/// Free spins have come, wherever they were won: in which game they are, and the way there.
Toast {
    id: toast

    property int count
    property string game
    property string title

    width: 500
    icon: "rewards/freespins"
    text: Tr.text("special-spins.won", {count, game: title})
    action: Tr.text("special-spins.play")
    onClicked: GamesManager.playGame(game)
}
