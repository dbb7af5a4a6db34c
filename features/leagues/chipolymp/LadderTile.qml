import Casino.ChipOlymp
import Casino.Ui

/// Opens the panel beside the game, or beside the last one.
TeaserTile {
    tone: TeaserTile.Orchid
    title: Tr.text("chipolymp.title")
    line: Tr.text("chipolymp.tile_line")
    picture: "chipolymp/icon"
    teaserAction: "start_last_game_with_event"
    parameters: [ChipOlymp.name]
}
