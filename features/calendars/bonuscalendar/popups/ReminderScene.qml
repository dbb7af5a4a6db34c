import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// The last week has begun: the plus gifts of all open doors can still be had.
StagePopup {
    title: Tr.text("dbc_default.last_week")
    text: Tr.text("dbc_default.reminder", {timeleft: Format.readable(countdown.left, 1)})
    stage: `dailybonuscalendar${DailyBonusCalendar.theme.name}/stage`
    hero: "dailybonuscalendar/help/plus"
    ribbon: Format.readable(countdown.left, 1)
    perks: [
        {picture: "dailybonuscalendar/help/plus", text: Tr.text("dbc_default.perk_gift")},
        {picture: "dailybonuscalendar/factory", text: Tr.text("dbc_default.perk_factory")}
    ]
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("dbc_default.see_pass")
        onClicked: DailyBonusCalendar.showPlusLayer()
    }

    Countdown { id: countdown; until: DailyBonusCalendar.end }
}
