import Casino.Racing
import Casino.SlotRace
import Casino.Ui

/// Leads straight to the track.
LiveTile {
    race: SlotRace
    tone: TeaserTile.Sky
    title: Tr.text(SlotRace.titleKey)
    picture: SlotRace.world + "/tile"
    line: Tr.text("slotrace.flags", {flags: SlotRace.flagsText})
    progress: !SlotRace.live && SlotRace.next.exists ? SlotRace.nextShare : -1
    progressLabel: SlotRace.flagsText + " / " + SlotRace.next.flagsText
    onClicked: if (!locked) SlotRace.openPanel()
}
