import QtQuick
import Casino.BetRoulette
import Casino.Ui

/// Who plays and who watches, for the help.
Column {
    id: crowd

    property string players
    property string viewers
    property bool known: false

    function take() {
        if (known)
            return;
        known = BetRoulette.view > 0;
        players = BetRoulette.currentPlayers + "/" + BetRoulette.maxPlayers;
        viewers = BetRoulette.viewers;
    }

    spacing: Theme.space.row
    Component.onCompleted: take()

    Connections {
        target: BetRoulette

        function onChanged() { crowd.take(); }
    }

    RouletteCounter {
        scale: 1.4
        anchors.horizontalCenter: parent.horizontalCenter
        picture: "betroulette/people"
        text: crowd.players
        name: Tr.text("bet-roulette.players")
    }
    Item { width: 1; height: 8 }
    RouletteCounter {
        scale: 1.4
        anchors.horizontalCenter: parent.horizontalCenter
        picture: "betroulette/eye"
        text: crowd.viewers
        name: Tr.text("bet-roulette.viewers")
    }
}
