import Casino.SlotRace
import Casino.Racing
import Casino.Ui

/// Opens the race beside the game.
RaceTab {
    race: SlotRace
    tone: TeaserTile.Sky
    title: Tr.text(SlotRace.titleKey)
    picture: SlotRace.world + "/tile"
}
