import Casino.BonusCalendar
import Casino.Ui
import Casino.ShopCommon

/// The plus pass among the cards of the shop.
ShopInfoCard {
    picture: "dailybonuscalendar/help/plus"
    title: Tr.text("dbc_default.plus_pass")
    text: Tr.text("dbc_default.plus_explained")
    action: Tr.text("dbc_default.see_pass")
    onClicked: DailyBonusCalendar.showPlusLayer()
}
