import Casino.Bingo
import Casino.Play
import Casino.Ui

/// Fills up while the player spins. It leads to a game with the drum beside it, or back to the ticket.
TeaserTile {
    readonly property bingoData data: BlitzBingoEvent.data

    tone: TeaserTile.Sky
    title: Tr.text("blitzbingo.title")
    picture: "blitzbingo/tile"
    line: Tr.text(BlitzBingoEvent.hasNotification ? "blitzbingo.ready" : "blitzbingo.line")
    brief: Tr.text("blitzbingo.play")
    claimable: BlitzBingoEvent.hasNotification
    progress: data.ballsMax > 0 ? data.ballsCurrent / data.ballsMax : 0
    progressLabel: `${data.ballsCurrent}/${data.ballsMax}`
    onClicked: {
        if (locked)
            return;
        if (PlayScene.active)
            PlayScene.showGameTeaser(BlitzBingoEvent.name);
        else if (BlitzBingoEvent.collectableOrStarted)
            BlitzBingoEvent.openBingoScene();
        else
            BlitzBingoEvent.playLastGame();
    }
}
