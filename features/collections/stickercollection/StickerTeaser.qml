import Casino.Stickers

/// On the Events screen.
StickerTile { }
