import Casino.Ui

HelpScene {
    mood: "rose"
    steps: [
        {picture: "piggybank/pig", text: Tr.text("piggybank.help_fill")},
        {picture: "piggybank/hammer", text: Tr.text("piggybank.help_crack")},
        {picture: "piggybank/stamps 4", text: Tr.text("piggybank.help_stamps")}
    ]
}
