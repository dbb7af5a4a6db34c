import Casino.SideMenu
import Casino.Ui

IconButton {
    glyph: "menu"
    name: Tr.text("sidemenu.title")
    onClicked: SideMenu.open()
}
