import Casino.Ui

TeaserTile {
    title: teaser.parameters.title
}
