import Casino.JourneyWorlds
import Casino.Ui

/// The journey is finished: the way to its score, and to a new one. It is low enough for the sky above the islands.
DefaultButton {
    height: 52
    kind: DefaultButton.Primary
    icon: "journeyworlds/flag"
    text: Tr.text("journey-worlds.replay")
    onClicked: JourneyScenes.open(JourneyScenes.FinishedScore)
}
