import Casino.BonusCalendar
import Casino.Ui

/// Offers the plus pass in the lobby.
TeaserTile {
    tone: TeaserTile.Sky
    title: Tr.text("dbc_default.plus_pass")
    line: Tr.text("dbc_default.two_gifts")
    picture: "dailybonuscalendar/help/plus"
    onClicked: if (!locked) DailyBonusCalendar.showPlusLayer()
}
