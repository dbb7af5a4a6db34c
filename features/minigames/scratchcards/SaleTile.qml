import Casino.Ui

/// Leads to the shop that the backend names.
TeaserTile {
    readonly property var given: teaser.parameters

    tone: TeaserTile.Forest
    title: Tr.text("threeluckysymbols.shop")
    line: Tr.text("threeluckysymbols.shop_line")
    picture: "threeluckysymbols/small chips"
    teaserAction: given.action ?? ""
    parameters: given.parameters ?? []
}
