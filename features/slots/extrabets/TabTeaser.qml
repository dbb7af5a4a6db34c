import Casino.ExtraBets
import Casino.Ui

TeaserTile {
    tone: TeaserTile.Forest
    title: Tr.text("extrabets.title")
    brief: ExtraBets.betActive && ExtraBets.betSize ? "+" + ExtraBets.betSize : title // it costs so much with every round
    picture: "extrabets/dice"
}
