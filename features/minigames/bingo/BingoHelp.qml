import Casino.Ui

HelpScene {
    mood: "rose"
    seeThrough: true // it opens as an overlay
    steps: [
        {picture: "blitzbingo/tile", text: Tr.text("blitzbingo.help_spin")},
        {picture: "blitzbingo/help hit", text: Tr.text("blitzbingo.help_hit")},
        {picture: "blitzbingo/help line", text: Tr.text("blitzbingo.help_line")}
    ]
}
