import Casino.PlusCalendar
import Casino.Ui

HelpScene {
    title: Tr.text(PlusCalendar.key("title"))
    mood: PlusCalendar.theme === "winter" ? "sky" : "sun"
    steps: [
        {picture: "icons/free spins", text: Tr.text(PlusCalendar.key("help_goal"))},
        {picture: "icons/gift", text: Tr.text(PlusCalendar.key("help_collect"))},
        {picture: "icons/joker", text: Tr.text(PlusCalendar.key("help_missed"))},
        {picture: "icons/crown", text: Tr.text(PlusCalendar.key("help_pass"))},
        {picture: "icons/bolt", text: Tr.text(PlusCalendar.key("help_booster"))},
        {picture: "icons/trophy", text: Tr.text(PlusCalendar.key("help_gift"))}
    ]
}
