import Casino.Derby
import Casino.Play
import Casino.Ui

/// Explains the derby in the lobby; beside a game it opens the track.
TeaserTile {
    tone: TeaserTile.Forest
    title: Tr.text("derby.title")
    picture: "derby/tile"
    line: Tr.text("derby.line")
    onClicked: {
        if (locked)
            return;
        if (PlayScene.active)
            Derby.openPanel();
        else
            Derby.openHelp();
    }
}
