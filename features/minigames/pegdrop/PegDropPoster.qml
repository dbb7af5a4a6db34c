import Casino.PegDrop
import Casino.Ui

TeaserTile {
    tone: TeaserTile.Sea
    title: Tr.text("zudezuziv.title")
    picture: "zudezuziv/tile"
    line: Tr.text(PegDrop.enoughBugsCollected ? "zudezuziv.ready" : "zudezuziv.line")
    onClicked: if (!locked) PegDrop.openGameScene()
}
