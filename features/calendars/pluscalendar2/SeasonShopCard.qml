import Casino.PlusCalendar2
import Casino.ShopCommon
import Casino.Ui

ShopInfoCard {
    readonly property SeasonCalendar calendar: PlusCalendar2.latest

    picture: `pluscalendar2/${calendar.theme}/hero`
    title: Tr.text("pluscalendar2.go_ultimate")
    text: Tr.text("pluscalendar2.page_ultimate_text", {days: calendar.daysTotal})
    action: Tr.text("pluscalendar2.look")
    onClicked: PlusCalendar2.openMainScene([calendar.slug, calendar.theme, "plusscene"])
}
