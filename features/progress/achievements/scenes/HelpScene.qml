import Casino.Ui

HelpScene {
    mood: "sea"
    steps: [
        {picture: "icons/free spins", text: Tr.text("achievements.help_play")},
        {picture: "achievements/icon", text: Tr.text("achievements.help_collect")},
        {picture: "icons/gem", text: Tr.text("achievements.help_rank")}
    ]
}
