import QtQuick
import Casino.Cards
import Casino.Ui

/// How many cards wait, and the way to the album.
TeaserTile {
    id: tile
    tone: TeaserTile.Orchid
    title: Tr.text("symbols.teaser")
    line: Tr.text(feature?.hasNotification ? "symbols.teaser_found" : "symbols.teaser_line")
    picture: "symbols/album"
    progress: locked || Symbols.status.room === 0 ? 0 : Symbols.status.foundCount / Symbols.status.room
    progressLabel: Symbols.status.foundText
    onClicked: if (!locked) Symbols.openMainScene()
}
