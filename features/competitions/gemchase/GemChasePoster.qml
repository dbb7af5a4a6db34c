import Casino.GemChase
import Casino.Ui

TeaserTile {
    title: Tr.text("gemchase.title")
    picture: "zuduziraziv/tile"
    line: Tr.text("gemchase.line")
    onClicked: if (!locked) GemChase.openPanel()
}
