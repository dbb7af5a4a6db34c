import Casino.Ui

/// Leads to the shop that the backend names.
TeaserTile {
    readonly property var given: teaser.parameters

    tone: TeaserTile.Sun
    title: Tr.text("threeluckysymbolsdeluxe.shop")
    line: Tr.text("threeluckysymbolsdeluxe.shop_line")
    picture: "threeluckysymbols/small deluxe"
    teaserAction: given.action ?? ""
    parameters: given.parameters ?? []
}
