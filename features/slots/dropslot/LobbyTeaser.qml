import Casino.DropSlot
import Casino.Ui

TeaserTile {
    tone: TeaserTile.Sun
    title: Tr.text("dropslot.title")
    line: Tr.text("dropslot.line")
    picture: "dropslot/bag"
    onClicked: DropSlot.openMainScene()
}
