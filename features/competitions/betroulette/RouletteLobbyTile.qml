import Casino.Ui

/// For a tile in the lobby that the backend configures: it says what a tap does.
TeaserTile {
    readonly property var configured: teaser.parameters

    tone: TeaserTile.Ruby
    title: Tr.text("bet-roulette.title")
    picture: "betroulette/tile"
    line: Tr.text("bet-roulette.line")
    teaserAction: configured.action ?? ""
    parameters: configured.parameters ?? []
}
