import Casino.Ui

HelpScene {
    mood: "rose"
    steps: [
        {picture: "dailyloginbonusv2/rooster", text: Tr.text("daily-login-bonus-v2.help_come")},
        {picture: "icons/gift", text: Tr.text("daily-login-bonus-v2.help_collect")},
        {picture: "daily/pile 5", text: Tr.text("daily-login-bonus-v2.help_grow")}
    ]
}
