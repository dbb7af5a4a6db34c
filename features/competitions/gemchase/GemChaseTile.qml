import Casino.GemChase
import Casino.Play
import Casino.Ui

/// Leads from the lobby into a game; there it explains the chase.
TeaserTile {
    tone: TeaserTile.Orchid
    title: Tr.text("gemchase.title")
    picture: "zuduziraziv/tile"
    line: Tr.text("gemchase.line")
    onClicked: {
        if (locked)
            return;
        if (PlayScene.active)
            GemChase.openInfoScene();
        else
            GemChase.playLastGame();
    }
}
