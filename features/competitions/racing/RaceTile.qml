import Casino.Play
import Casino.Ui

/// The tile of what is played beside a slot: in the lobby it explains itself, unless the player is in the middle of it,
/// and in a game it opens its panel.
TeaserTile {
    /// Has openHelp() and openPanel().
    required property var race

    onClicked: {
        if (locked)
            return;
        if (PlayScene.active || race.live)
            race.openPanel();
        else
            race.openHelp();
    }
}
