import Casino.PlusCalendar
import Casino.Ui

TeaserTile {
    tone: TeaserTile.Ember
    title: Tr.text(PlusCalendar.key("pass_title"))
    line: Tr.text(PlusCalendar.key("pass_line"))
    picture: "icons/crown"
    badge: ""
    onClicked: if (!locked) PlusCalendar.showPlusScene()
}
