import Casino.Stickers

/// The same in a bar.
StickerTile { }
