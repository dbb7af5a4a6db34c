import Casino.Ui

HelpScene {
    mood: "sky"
    steps: [
        {picture: "icons/settings", text: Tr.text("spinbot.help_settings")},
        {picture: "spinbot/hero", text: Tr.text("spinbot.help_play")},
        {picture: "spinbot/medal mega", text: Tr.text("spinbot.help_summary")}
    ]
}
