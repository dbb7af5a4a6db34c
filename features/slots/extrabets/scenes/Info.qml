import Casino.Ui

/// What a side bet is, where there is one, and what it can win.
HelpScene {
    title: Tr.text("extrabets.info_header1")
    mood: "forest"
    steps: [
        {picture: "extrabets/dice", text: Tr.text("extrabets.info_bet")},
        {picture: "icons/free spins", text: Tr.text("extrabets.info_slots")},
        {picture: "icons/trophy", text: Tr.text("extrabets.info_win")},
        {view: "extrabets/prizes", text: Tr.text("extrabets.info_prizes")}
    ]
}
