import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The journey is finished: the way to its score, and to a new one.
Card {
    best: true
    width: 236
    height: 226

    SkinableImage { address: "journeyworlds/journey-finished/visual-journey-finished-completely"; x: 48; y: 6; width: 140; height: 140 }
    DefaultButton {
        x: 14
        y: 150
        width: 208
        kind: DefaultButton.Primary
        text: Tr.text("journey-worlds.replay")
        onClicked: JourneyScenes.open(JourneyScenes.FinishedScore)
    }
}
