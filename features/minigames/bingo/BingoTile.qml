import Casino.Bingo
import Casino.Play
import Casino.Ui

/// Fills up while the player spins. It leads to a game with the drum beside it, or back to the ticket.
TeaserTile {
    readonly property bingoData game: BlitzBingoEvent.data

    tone: TeaserTile.Sky
    title: Tr.text("blitzbingo.title")
    picture: "blitzbingo/tile" + (game.filling < 1 ? " " + Math.ceil(game.filling * 3) : "")
    line: Tr.text(BlitzBingoEvent.hasNotification ? "blitzbingo.ready" : "blitzbingo.line")
    brief: Tr.text("blitzbingo.play")
    claimable: BlitzBingoEvent.hasNotification
    progress: game.ballsMax > 0 ? game.filling : -1
    progressLabel: game.ballsMax > 0 ? `${game.ballsCurrent}/${game.ballsMax}` : ""
    onClicked: {
        if (locked)
            return;
        if (BlitzBingoEvent.collectableOrStarted && !PlayScene.active)
            BlitzBingoEvent.openBingoScene();
        else
            BlitzBingoEvent.openPanel();
    }
}
