import Casino.Derby
import Casino.Ui

TeaserTile {
    title: Tr.text("derby.title")
    picture: "derby/hero"
    line: Tr.text("derby.line")
    onClicked: if (!locked) Derby.openHelp()
}
