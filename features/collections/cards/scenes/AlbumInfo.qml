import Casino.Ui

/// How the album is filled.
HelpScene {
    mood: "violet"
    steps: [
        {picture: "icons/cherries", text: Tr.text("symbols.help_spin")},
        {picture: "symbols/album", text: Tr.text("symbols.help_collect")},
        {picture: "icons/trophy", text: Tr.text("symbols.help_win")},
        {picture: "symbols/unboxing/card_pack", text: Tr.text("symbols.help_packs")},
        {picture: "icons/crown", text: Tr.text("symbols.help_race")},
        {picture: "symbols/hat", text: Tr.text("symbols.help_hat")}
    ]
}
