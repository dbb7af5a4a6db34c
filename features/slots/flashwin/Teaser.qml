import Casino.FlashWin
import Casino.Ui

TeaserTile {
    tone: TeaserTile.Sky
    title: Tr.text("flashwin.title")
    line: Tr.text("flashwin.games", {amount: FlashWin.games.length})
    picture: "flashwin/bolt"
    onClicked: FlashWin.openMainScene()
}
