import Casino.PaymentBox
import Casino.ShopCommon
import Casino.Ui

ShopInfoCard {
    readonly property boxData box: PaymentBox.data.activeBox
    readonly property string season: box.christmas ? "_xmas" : ""

    picture: "paymentbox/box " + box.look
    title: Tr.text("paymentbox.teaser_line1" + season)
    text: Tr.text("paymentbox.teaser_line2" + season)
    action: Tr.text("paymentbox.how")
    onClicked: PaymentBox.openShopInfoLayer()
}
