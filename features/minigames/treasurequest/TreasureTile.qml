import Casino.Play
import Casino.TreasureQuest
import Casino.Ui

/// The throws so far. It leads to the board, and in a game to the cup beside it.
TeaserTile {
    tone: TeaserTile.Forest
    title: Tr.text("treasurequest.title")
    picture: "treasurequest/tile"
    line: TreasureQuest.data.amountThrows > 0 ? progressLabel : Tr.text("treasurequest.line")
    brief: progressLabel
    claimable: TreasureQuest.hasNotification
    progress: TreasureQuest.data.progress / 100
    progressLabel: Tr.text("treasurequest.extra_dice", {amount: TreasureQuest.data.amountThrows})
    onClicked: {
        if (locked)
            return;
        if (PlayScene.active)
            PlayScene.showGameTeaser(TreasureQuest.name);
        else
            TreasureQuest.openGameScene();
    }
}
