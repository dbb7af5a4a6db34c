import Casino.Ui

HelpScene {
    mood: "violet"
    steps: [
        {picture: "icons/trophy", text: Tr.text("premiumshop.help_win")},
        {picture: "icons/gift", text: Tr.text("premiumshop.help_spend")}
    ]
}
