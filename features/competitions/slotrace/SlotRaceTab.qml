import Casino.SlotRace
import Casino.Ui

/// Opens the race beside the game.
TeaserTile {
    tone: TeaserTile.Sky
    title: Tr.text(SlotRace.world === "goldrush" ? "slotrace.goldrush" : "slotrace.title")
    picture: SlotRace.world + "/tile"
}
