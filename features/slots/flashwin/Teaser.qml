import Casino.FlashWin
import Casino.Ui

TeaserTile {
    tone: TeaserTile.Sky
    title: Tr.text("flashwin.title")
    line: FlashWin.lockedGames.length > 0 ? Tr.text("flashwin.games", {amount: FlashWin.lockedGames.length}) : Tr.text("flashwin.all_open")
    picture: "flashwin/bolt"
    onClicked: FlashWin.openMainScene()
}
