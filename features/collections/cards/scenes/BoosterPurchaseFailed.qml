import QtQuick
import Casino.Cards
import Casino.Ui

/// A pack couldn't be had: a quick win takes its place.
StagePopup {
    id: scene

    needs: ["boosterTheme"]
    title: Tr.text("symbols.pack_failed_title")
    text: Tr.text("symbols.pack_failed")
    stage: "stages/rose"
    actors: [
        PackView { x: 14; y: 130; width: 132; theme: String(scene.parameter.boosterTheme); rotation: -10; opacity: 0.6 },
        CollectingCard { x: 130; y: 118; width: 152; height: 207; rotation: 6; record: Symbols.quickWinCard() }
    ]
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.got_it"); onClicked: scene.closeScene() }
}
