import Casino.SpinBot
import Casino.Ui

/// Shows how far a run has come, until the player has seen its summary.
TeaserTile {
    readonly property bool counts: SpinBot.showSummary && SpinBot.status.spins + SpinBot.status.spinsRemaining > 0

    tone: TeaserTile.Sky
    title: Tr.text("spinbot.feature_name")
    picture: "spinbot/tile"
    line: Tr.text("spinbot.intro")
    progress: counts ? SpinBot.status.share : -1
    progressLabel: counts ? SpinBot.status.spins + "/" + (SpinBot.status.spins + SpinBot.status.spinsRemaining) : ""
    onClicked: if (!locked) SpinBot.openWorkshop()
}
