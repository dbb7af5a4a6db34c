import QtQuick
import Casino.BetRoulette
import Casino.Ui

/// With the numbers of the game that is played, as far as they are known.
HelpScene {
    id: help

    /// As they were when it opened: nobody reads rules that change.
    property int most
    property string share

    function finish() {
        closeScene(true);
    }

    Component.onCompleted: {
        most = BetRoulette.maxPlayers;
        share = BetRoulette.bankShare;
    }
    mood: "rose"
    steps: [
        {picture: "betroulette/help stake", text: Tr.text("bet-roulette.help_stake", {maxPlayers: help.most})},
        {picture: "betroulette/help slice", text: Tr.text("bet-roulette.help_slice")},
        {view: "betroulette/help players", text: Tr.text("bet-roulette.help_players")},
        {picture: "betroulette/help needle", text: Tr.text("bet-roulette.help_needle")},
        {picture: "betroulette/help bank", text: Tr.text("bet-roulette.help_bank", {amount: help.share})}
    ]
}
