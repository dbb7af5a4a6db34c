import Casino.Ui

HelpScene {
    mood: "forest"
    steps: [
        {picture: "communityevent/help pay", text: Tr.text("communityevent.help_pay")},
        {picture: "communityevent/help goals", text: Tr.text("communityevent.help_goals")},
        {picture: "communityevent/help medals", text: Tr.text("communityevent.help_medals")}
    ]
}
