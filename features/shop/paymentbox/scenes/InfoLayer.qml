import Casino.Ui

HelpScene {
    mood: "sea"
    steps: [
        {picture: "icons/shop", text: Tr.text("paymentbox.help_buy")},
        {picture: "paymentbox/box 4", text: Tr.text("paymentbox.help_open")},
        {picture: "paymentbox/box 1", text: Tr.text("paymentbox.help_next")}
    ]
}
