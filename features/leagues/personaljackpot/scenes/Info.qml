import Casino.Ui

/// How the lucky numbers work, and behind it a page of questions.
HelpScene {
    mood: "forest"
    steps: [
        {picture: "personaljackpot/icon", text: Tr.text("personaljackpot.info_slots")},
        {picture: "personaljackpot/few balls", text: Tr.text("personaljackpot.info_numbers")},
        {picture: "icons/wheel", text: Tr.text("personaljackpot.info_wheel")},
        {picture: "icons/chips", text: Tr.text("personaljackpot.info_prize")}
    ]
    moreWord: Tr.text("personaljackpot.faq")
    onMoreWanted: ScenesManager.showPopupScene("personaljackpot/scenes/questions")
}
