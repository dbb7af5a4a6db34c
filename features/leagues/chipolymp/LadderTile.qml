import Casino.ChipOlymp
import Casino.Ui

/// Leads to the last game, with the panel beside it.
TeaserTile {
    tone: TeaserTile.Orchid
    title: Tr.text("chipolymp.title")
    line: Tr.text("chipolymp.tile_line")
    picture: "chipolymp/icon"
    teaserAction: "start_last_game_with_event"
    parameters: [ChipOlymp.name]
}
