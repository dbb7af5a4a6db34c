import Casino.SlotRace
import Casino.Ui

/// The poster shows a picture that the backend changes with the season; ours stands in while there is none, and tells
/// when it opens.
TeaserTile {
    id: tile

    title: Tr.text(SlotRace.titleKey)
    picture: SlotRace.world + "/tile"
    line: Tr.text("slotrace.intro")
    plain: locked || poster.hasFailed
    onClicked: if (!locked) SlotRace.openPanel()

    RemoteImage {
        id: poster
        visible: !tile.plain
        anchors.fill: parent
        anchors.margins: 5
        radius: Theme.radius.offer - 5
        fills: true
        localized: true
        url: `events/slot-race-helmets/${SlotRace.theme}/bigteaser/bigteaser_en.png`
    }
    PosterCall { visible: !tile.plain; tile: tile }
}
