import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The final score of a season.
ParchmentScene {
    id: scene

    title: Tr.text("journey-worlds.season_over", {value: JourneyWorlds.season.seasonNumber})
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.ok"); onClicked: scene.closeScene() }

    ScoreSheet { y: 50 }
    Paragraph {
        y: 356
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        color: scene.ink
        font.pixelSize: Theme.size.tile
        text: Tr.text("journey-worlds.replay_count", {count: JourneyEndings.stats.replays})
    }
}
