import Casino.Derby
import Casino.Racing
import Casino.Ui

RaceTile {
    race: Derby
    tone: TeaserTile.Forest
    title: Tr.text("derby.title")
    picture: "derby/tile"
    line: Tr.text("derby.line")
}
