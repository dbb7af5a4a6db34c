import Casino.Play
import Casino.Ui

/// The tile of what is played beside a slot: in the lobby it explains itself, and in a game it opens its panel.
TeaserTile {
    /// Has openHelp() and openPanel().
    required property var race

    onClicked: {
        if (locked)
            return;
        if (PlayScene.active)
            race.openPanel();
        else
            race.openHelp();
    }
}
