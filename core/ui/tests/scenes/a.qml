import Casino.Ui

TeaserTile {
    title: nothing.at.all
}
