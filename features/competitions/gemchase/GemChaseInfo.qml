import Casino.Ui

HelpScene {
    mood: "violet"
    steps: [
        {picture: "zuduziraziv/tile", text: Tr.text("gemchase.help_spin")},
        {picture: "zuduziraziv/gem own", text: Tr.text("gemchase.help_gems")},
        {picture: "zuduziraziv/frozen", text: Tr.text("gemchase.help_freeze")}
    ]
}
