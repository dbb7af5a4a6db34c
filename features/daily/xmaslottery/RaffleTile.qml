import Casino.Ui
import Casino.XmasLottery

TeaserTile {
    tone: TeaserTile.Forest
    title: Tr.text("xmaslottery.title")
    line: Tr.text("xmaslottery.teaser")
    picture: "xmaslottery/suitcase"
    onClicked: XmasLottery.openMainScene()
}
