import Casino.Play
import Casino.SpinCup
import Casino.Ui

/// Explains the cup in the lobby; beside a game it opens the ranking.
TeaserTile {
    tone: TeaserTile.Sky
    title: Tr.text("spincup.title")
    picture: SpinCup.world + "/tile"
    line: Tr.text("spincup.line")
    onClicked: {
        if (locked)
            return;
        if (PlayScene.active)
            SpinCup.openPanel();
        else
            SpinCup.openHelp();
    }
}
