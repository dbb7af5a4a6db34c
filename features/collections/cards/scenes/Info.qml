import Casino.Ui

/// How the little slot is fed.
HelpScene {
    mood: "rose"
    steps: [
        {picture: "symbols/cards/card_back_green", text: Tr.text("symbols.help_spare")},
        {picture: "symbols/hat", text: Tr.text("symbols.help_hat")},
        {picture: "icons/gift", text: Tr.text("symbols.help_prize")}
    ]
}
