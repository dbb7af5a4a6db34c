import Casino.TreasureQuest
import Casino.Ui

/// Opens the cup beside the game.
TeaserTile {
    tone: TeaserTile.Forest
    title: Tr.text("treasurequest.title")
    picture: "treasurequest/tile"
    brief: Tr.text("treasurequest.extra_dice", {amount: TreasureQuest.data.amountThrows})
}
