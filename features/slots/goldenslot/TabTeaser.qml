import Casino.GoldenSlot
import Casino.Ui

TeaserTile {
    tone: TeaserTile.Sun
    title: Tr.text("goldenslot.title")
    picture: "rewards/goldenslot"
    endTime: GoldenSlot.goldenUntil(GoldenSlot.playedGame)
    onClicked: GoldenSlot.openMainScene()
}
