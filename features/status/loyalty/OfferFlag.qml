import QtQuick
import Casino.Loyalty
import Casino.Ui

/// Leads to an offer, and says what it brings. A narrower one has only its words, and a small one only its picture.
TapPlate {
    id: flag

    required property loyaltyOffer record
    readonly property var goods: RewardHelper.of(record.rewards)
    readonly property string gem: Loyalty.standing.level > 0 ? Tr.text("loyalty.level_" + Loyalty.standing.level) : ""
    readonly property string title: record.kind !== "monthly" ? Tr.text(`loyalty.offer_${record.kind}_title`)
        : gem ? Tr.text("loyalty.flag_title", {gem: gem}) : Tr.text("loyalty.flag_title_none")
    readonly property bool small: width < 200
    readonly property bool pictured: small || width >= 300

    function rewardOf(key: string): var {
        return goods.find(reward => reward.key === key);
    }

    look: "price"
    implicitHeight: 72
    onTapped: Loyalty.openOfferLayer(record.offerSlug, record.kind)

    Accessible.role: Accessible.Button
    Accessible.name: title
    Accessible.onPressAction: flag.click()

    SkinableImage {
        visible: flag.pictured
        x: flag.small ? (flag.width - width) / 2 : 20
        y: flag.small ? 6 : -8
        width: flag.small ? 56 : 84
        height: width
        address: "loyalty/offer " + flag.record.kind
    }
    Headline {
        visible: !flag.small
        x: flag.pictured ? 116 : 14
        y: 12
        width: flag.width - x - 10
        text: Theme.buttonText(flag.title)
        wrapMode: Text.NoWrap
        minimumPixelSize: 14
        font.pixelSize: Theme.size.title
    }
    Label {
        readonly property string chips: flag.rewardOf("chips")?.amountShort ?? ""
        readonly property string points: flag.rewardOf("loyaltypoints")?.amountText ?? ""

        visible: !flag.small
        x: flag.pictured ? 116 : 14
        y: 41
        width: flag.width - x - 10
        text: chips && points ? Tr.text("loyalty.flag_line", {chips: chips, points: points})
            : flag.goods.map(reward => reward.plainPhrase).join(", ")
        font.pixelSize: Theme.size.least
        minimumPixelSize: 11
        wrapMode: Text.NoWrap
        elide: Text.ElideRight // the offer itself tells all
    }
    Badge { text: "!"; x: flag.width - width * 0.7; y: -height * 0.3 }
}
