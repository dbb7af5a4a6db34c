import Casino.Ui

TeaserTile {
    tone: TeaserTile.Forest
    title: Tr.text("extrabets.title")
    picture: "extrabets/dice"
}
