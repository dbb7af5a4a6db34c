import Casino.Play

/// The tile or the poster of what is played beside a slot: in the lobby it explains itself, unless the player is in the
/// middle of it or has something to take, and in a game it opens its panel.
LiveTile {
    onClicked: {
        if (locked)
            return;
        if (PlayScene.active || race.live || claimable)
            race.openPanel();
        else
            race.openHelp();
    }
}
