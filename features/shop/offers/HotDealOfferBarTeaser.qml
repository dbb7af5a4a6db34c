import Casino.Offers
import Casino.Ui

TeaserTile {
    tone: TeaserTile.Ember
    title: Tr.text("native_offer.hot_deal")
    line: Tr.text("native_offer.hot_deal_line")
    picture: "nativeoffers/hotdeal"
    onClicked: NativeOffers.openHotDeal()
}
