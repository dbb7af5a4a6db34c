import Casino.Ui

HelpScene {
    title: Tr.text("achievements.shop_help_title", {username: Markup.plain(UserData.userName)})
    mood: "sky"
    numbered: false
    steps: [
        {picture: "icons/gem", text: Tr.text("achievements.shop_help_gems")},
        {picture: "icons/gift", text: Tr.text("achievements.shop_help_goods")},
        {picture: "achievements/images/icons/ranks/ico_rank_8", text: Tr.text("achievements.shop_help_rank")}
    ]
}
