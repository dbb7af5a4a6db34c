import Casino.PlusCalendar2
import Casino.Ui

SeasonHelp {
    steps: [
        {picture: "icons/free spins", text: Tr.text("pluscalendar2.help_goal")},
        {picture: "icons/gift", text: Tr.text("pluscalendar2.help_collect")},
        {picture: "icons/joker", text: Tr.text("pluscalendar2.help_missed")},
        {picture: "chips/6", text: Tr.text("pluscalendar2.help_ultimate")},
        {picture: "pluscalendar2/graphics/boosters/booster_icon", text: Tr.text("pluscalendar2.help_booster")},
        ...lastSteps
    ]
}
