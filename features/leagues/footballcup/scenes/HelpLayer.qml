import Casino.FootballCup
import Casino.Ui

HelpScene {
    mood: "forest"
    steps: [
        {picture: "worldcup/help buy", text: Tr.text("worldcup.help_buy", {casino: Tr.appName()})},
        {picture: "worldcup/help watch", text: Tr.text("worldcup.help_watch")},
        {picture: "worldcup/help win", text: Tr.text("worldcup.help_win", {amount: FootballCup.maxBonus})}
    ]
}
