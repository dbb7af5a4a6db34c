import QtQuick
import Casino.BetRoulette
import Casino.Ui

/// With the numbers of the game that is played.
HelpScene {
    id: help

    /// As the first state tells them: nobody reads rules that change.
    property int most
    property string share
    property bool known: false

    function finish() {
        closeScene(true);
    }
    function take() {
        if (known)
            return;
        known = BetRoulette.view > 0;
        most = BetRoulette.maxPlayers;
        share = BetRoulette.bankShare;
    }

    Component.onCompleted: {
        take();
        BetRoulette.readRules(true);
    }
    onClosing: BetRoulette.readRules(false)
    mood: "rose"
    steps: [
        {picture: "betroulette/help stake", text: Tr.text("bet-roulette.help_stake", {maxPlayers: help.most})},
        {picture: "betroulette/help slice", text: Tr.text("bet-roulette.help_slice")},
        {view: "betroulette/help players", text: Tr.text("bet-roulette.help_players")},
        {picture: "betroulette/help needle", text: Tr.text("bet-roulette.help_needle")},
        {picture: "betroulette/help bank", text: Tr.text("bet-roulette.help_bank", {amount: help.share})}
    ]

    Connections {
        target: BetRoulette

        function onChanged() { help.take(); }
    }
}
