import Casino.GemChase
import Casino.Play
import Casino.Ui

/// Leads from the lobby into a game; there it explains the chase, unless a result waits.
TeaserTile {
    tone: TeaserTile.Orchid
    title: Tr.text("gemchase.title")
    picture: "zuduziraziv/tile"
    line: Tr.text("gemchase.line")
    brief: claimable ? Tr.text("racing.over") : title
    claimable: GemChase.hasResult
    onClicked: {
        if (locked)
            return;
        if (PlayScene.active && !claimable)
            GemChase.openHelp();
        else
            GemChase.playLastGame();
    }
}
