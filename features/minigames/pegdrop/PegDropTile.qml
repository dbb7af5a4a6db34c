import Casino.PegDrop
import Casino.Play
import Casino.Ui

/// The beetles so far. It leads to the tomb, and in a game to the bowl beside it.
TeaserTile {
    tone: TeaserTile.Sea
    title: Tr.text("zudezuziv.title")
    picture: "zudezuziv/tile"
    line: Tr.text(PegDrop.enoughBugsCollected ? "zudezuziv.ready" : "zudezuziv.line")
    brief: Tr.text("zudezuziv.play_now")
    claimable: PegDrop.hasNotification
    progress: PegDrop.maxBugs > 0 ? PegDrop.bugsCollected / PegDrop.maxBugs : -1
    progressLabel: PegDrop.maxBugs > 0 ? `${PegDrop.bugsCollected}/${PegDrop.maxBugs}` : ""
    onClicked: {
        if (locked)
            return;
        if (PlayScene.active)
            PlayScene.showGameTeaser(PegDrop.name);
        else
            PegDrop.openGameScene();
    }
}
