import Casino.Digger
import Casino.Play
import Casino.Ui

/// In the lobby it explains the dig, unless there are finds to take, and in a game it opens its panel.
TeaserTile {
    tone: TeaserTile.Sun
    title: Tr.text("dinodigger.title")
    picture: "dinodigger/tile"
    line: Tr.text(Digger.collectable ? "dinodigger.finds" : "dinodigger.line")
    brief: Digger.collectable ? line : title
    claimable: Digger.collectable
    onClicked: {
        if (locked)
            return;
        if (PlayScene.active || claimable)
            Digger.openPanel();
        else
            Digger.openHelp();
    }
}
