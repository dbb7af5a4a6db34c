import Casino.PlusCalendar
import Casino.ShopCommon
import Casino.Ui

ShopInfoCard {
    picture: "icons/crown"
    title: Tr.text(PlusCalendar.key("pass_title"))
    text: Tr.text(PlusCalendar.key("pass_line"))
    action: Tr.text(PlusCalendar.key("look"))
    onClicked: PlusCalendar.showPlusScene()
}
