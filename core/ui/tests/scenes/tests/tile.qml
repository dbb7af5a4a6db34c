import Casino.Ui

TeaserTile {
    title: "Tile"
}
