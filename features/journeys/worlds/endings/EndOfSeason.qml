import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The final score of a season.
ParchmentScene {
    id: scene

    title: Tr.text("journey-worlds.season_over", {value: JourneyWorlds.season.seasonNumber})
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.ok"); onClicked: scene.closeScene() }

    Paragraph {
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        color: AssetManager.color("journeyworlds/palette/parchmentInk")
        font.pixelSize: Theme.size.tile
        text: Tr.text("journey-worlds.replay_count", {count: JourneyEndings.stats.replays})
    }
    ScoreSheet { y: 84 }
}
