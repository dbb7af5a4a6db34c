import Casino.Ui

HelpScene {
    mood: "sun"
    numbered: false
    steps: [
        {picture: "icons/chips", text: Tr.text("levelup.help_chips")},
        {picture: "icons/trophy", text: Tr.text("levelup.help_achievements")},
        {picture: "icons/events", text: Tr.text("levelup.help_events")}
    ]
}
