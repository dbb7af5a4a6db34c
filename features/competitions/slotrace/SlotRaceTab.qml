import Casino.SlotRace
import Casino.Racing
import Casino.Ui

/// Opens the race beside the game.
RaceTab {
    race: SlotRace
    tone: TeaserTile.Sky
    title: Tr.text(SlotRace.world === "goldrush" ? "slotrace.goldrush" : "slotrace.title")
    picture: SlotRace.world + "/tile"
}
