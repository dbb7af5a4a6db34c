import Casino.Ui

/// Where the points come from, and what they are for.
HelpScene {
    steps: [
        {picture: "icons/free spins", text: Tr.text("league.help_points")},
        {picture: "league/icons/division_5", text: Tr.text("league.help_places")},
        {picture: "league/chest", text: Tr.text("league.help_prize")}
    ]
}
