import Casino.HallOfFame
import Casino.Ui

TeaserTile {
    tone: TeaserTile.Sun
    title: Tr.text("halloffame.title")
    line: Tr.text(HallOfFame.prizes.length ? "halloffame.prize_waits" : "halloffame.teaser_line")
    brief: claimable ? Tr.text("halloffame.prize") : title
    claimable: HallOfFame.prizes.length > 0
    picture: "halloffame/icon"
    onClicked: if (!locked) HallOfFame.openMainScene()
}
