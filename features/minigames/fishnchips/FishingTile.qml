import Casino.FishNChips
import Casino.Ui

/// Starts the last game with the sea beside it.
TeaserTile {
    tone: TeaserTile.Sea
    title: Tr.text("fishnchips.title")
    picture: "fishnchips/tile"
    line: Tr.text("fishnchips.line")
    onClicked: if (!locked) FishNChips.openPanel()
}
