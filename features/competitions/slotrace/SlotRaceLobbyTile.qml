import Casino.SlotRace
import Casino.Ui

/// For a tile in the lobby that the backend configures: its picture comes with the season.
TeaserTile {
    id: tile

    tone: TeaserTile.Sky
    title: Tr.text(SlotRace.titleKey)
    picture: SlotRace.world + "/tile"
    plain: locked || SlotRace.theme === "" || poster.hasFailed
    onClicked: if (!locked) SlotRace.openPanel()

    RemoteImage {
        id: poster
        visible: !tile.plain
        anchors.fill: parent
        radius: Theme.radius.tile
        fills: true
        whole: true
        url: SlotRace.theme ? `events/slot-race-helmets/${SlotRace.theme}/lobbyteaser/lobbyteaser_en.png` : ""
    }
    TimeLeft { visible: !tile.plain && tile.time !== ""; x: 14; y: tile.height - height - 7; text: tile.time }
}
