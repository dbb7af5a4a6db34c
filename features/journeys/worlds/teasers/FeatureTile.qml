import Casino.JourneyWorlds
import Casino.Ui

TeaserTile {
    tone: TeaserTile.Sea
    title: Tr.text("journey-worlds.title")
    line: Tr.text(JourneyWorlds.seasonRunning ? "journey-worlds.tile_line" : "journey-worlds.tile_back")
    picture: "journeyworlds/tile"
    endTime: JourneyWorlds.seasonTurn
    onClicked: if (!locked) JourneyWorlds.openMainScene()
}
