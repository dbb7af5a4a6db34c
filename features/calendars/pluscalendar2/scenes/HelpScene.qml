import Casino.PlusCalendar2
import Casino.Ui

/// The older help, which also tells of the plus tier where there is one.
SeasonHelp {
    steps: [
        {picture: "icons/free spins", text: Tr.text("pluscalendar2.help_goal")},
        {picture: "icons/joker", text: Tr.text("pluscalendar2.help_missed")},
        ...(tellsOfPlus ? [{picture: "icons/gem", text: Tr.text("pluscalendar2.help_plus")}] : []),
        {
            picture: tellsOfPlus ? "pluscalendar2/graphics/help/help-6" : "pluscalendar2/graphics/help/help-6_noplus",
            text: Tr.text(
                tellsOfPlus && calendar.offersBoth && calendar.discount > 0 ? "pluscalendar2.help_both" : "pluscalendar2.help_ultimate"
            )
        },
        ...lastSteps
    ]
}
