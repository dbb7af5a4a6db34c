import QtQuick
import Casino.Stickers
import Casino.Ui

/// The way into the album: the season's logo, the time that is left, and whether there is something new.
TeaserTile {
    id: tile

    readonly property stickerCollectionObject collection: StickerCollection.collection

    tone: TeaserTile.Orchid
    title: Tr.text("sticker.album")
    line: Tr.text(collection.hasNewStickers ? "sticker.teaser_new" : "sticker.teaser_line")
    endTime: collection.end
    time: season.running ? season.text : Tr.text("sticker.ended")
    brief: time
    badge: collection.hasNewStickers || (feature?.hasNotification ?? false) ? "!" : ""
    picture: `stickercollection/teaser/feature teaser/${StickerCollection.season}/feature-teaser`
    onClicked: if (!locked) StickerCollection.openMainScene()

    Countdown { id: season; until: tile.collection.end }
}
