import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// A page each for the doors, the raffle and the factory.
HelpScene {
    mood: "violet"
    numbered: false
    perPage: 3
    Component.onCompleted: turnTo(parameter.startscreen ?? 0)
    steps: [
        {picture: BonusLook.picture("images/currency/currency_icon"), text: Tr.text("dbc_default.help_earn")},
        {picture: `dailybonuscalendar${DailyBonusCalendar.theme.name}/help/doors`, text: Tr.text("dbc_default.help_open")},
        {picture: "dailybonuscalendar/help/plus", text: Tr.text("dbc_default.help_plus")},
        {picture: "dailybonuscalendar/help/tickets", text: Tr.text("dbc_default.help_tickets")},
        {picture: "dailybonuscalendar/help/draw", text: Tr.text("dbc_default.help_draw")},
        {picture: "icons/chips", text: Tr.text("dbc_default.help_matches")},
        {picture: "dailybonuscalendar/help/factory", text: Tr.text("dbc_default.help_factory")},
        {picture: "dailybonuscalendar/help/upgrades", text: Tr.text("dbc_default.help_upgrades")},
        {picture: "icons/trophy", text: Tr.text("dbc_default.help_trophies")}
    ]
}
