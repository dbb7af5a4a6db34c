import Casino.Ui

HelpScene {
    mood: "sea"
    steps: [
        {picture: "zudezuziv/help bowl", text: Tr.text("zudezuziv.help_collect")},
        {picture: "zudezuziv/help drop", text: Tr.text("zudezuziv.help_drop")},
        {picture: "zudezuziv/help risk", text: Tr.text("zudezuziv.help_risk")}
    ]
}
