import Casino.Digger
import Casino.Racing
import Casino.Ui

RaceTile {
    race: Digger
    tone: TeaserTile.Sun
    title: Tr.text("dinodigger.title")
    picture: "dinodigger/tile"
    line: Tr.text(Digger.collectable ? "dinodigger.finds" : "dinodigger.line")
    brief: Digger.collectable ? line : title
    claimable: Digger.collectable
}
