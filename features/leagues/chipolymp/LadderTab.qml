import Casino.ChipOlymp
import Casino.Ui

/// Opens the panel beside a game.
TeaserTile {
    tone: TeaserTile.Orchid
    title: Tr.text("chipolymp.title")
    line: Tr.text("chipolymp.tile_line")
    picture: "chipolymp/icon"
}
