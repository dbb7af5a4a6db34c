import Casino.PlusCalendar2
import Casino.Ui

/// To the season's golden pass, until the player owns it.
SeasonButton {
    required property SeasonCalendar calendar

    visible: !calendar.ownsUltimate
    kind: DefaultButton.Price
    costs: false
    text: Tr.text("pluscalendar2.ultimate")
    onClicked: PlusCalendar2.show("ultimatescene", calendar.slug)
}
