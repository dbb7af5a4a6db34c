import Casino.Suitcases
import Casino.Ui

/// Opens the cellar beside the game.
TeaserTile {
    tone: TeaserTile.Orchid
    title: Tr.text("richspoils.title")
    picture: "richspoils/tile"
    brief: RichSpoils.data.max > 0 ? `${RichSpoils.data.amount}/${RichSpoils.data.max}` : title
    progress: RichSpoils.data.max > 0 ? RichSpoils.data.progress : -1
}
