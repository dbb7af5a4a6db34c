import Casino.Ui

HelpScene {
    mood: "sea"
    steps: [
        {picture: "fishnchips/help cast", text: Tr.text("fishnchips.help_cast")},
        {picture: "fishnchips/help sink", text: Tr.text("fishnchips.help_sink")},
        {picture: "fishnchips/help shark", text: Tr.text("fishnchips.help_shark")},
        {picture: "fishnchips/help reel", text: Tr.text("fishnchips.help_reel")}
    ]
}
