import Casino.Play
import Casino.Suitcases
import Casino.Ui

/// The suitcases so far. It leads to the back room once all are there, and in a game to the cellar beside it.
TeaserTile {
    tone: TeaserTile.Orchid
    title: Tr.text("richspoils.title")
    picture: "richspoils/tile"
    line: Tr.text(RichSpoils.data.complete ? "richspoils.ready" : "richspoils.line")
    brief: Tr.text("richspoils.open")
    claimable: RichSpoils.hasNotification
    progress: RichSpoils.data.max > 0 ? RichSpoils.data.amount / RichSpoils.data.max : -1
    progressLabel: RichSpoils.data.max > 0 ? `${RichSpoils.data.amount}/${RichSpoils.data.max}` : ""
    onClicked: {
        if (locked)
            return;
        if (PlayScene.active)
            PlayScene.showGameTeaser(RichSpoils.name);
        else if (RichSpoils.data.complete)
            RichSpoils.openGameScene();
        else
            RichSpoils.openInfoScene();
    }
}
