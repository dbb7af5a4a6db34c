import QtQuick
import Casino.Loyalty
import Casino.Ui

/// Chips and points for money. Opened without a slug it shows the first offer.
StagePopup {
    id: scene

    readonly property var offer: Loyalty.offers.find(offer => offer.offerSlug === parameter.offer) ?? Loyalty.offers[0]
    readonly property int kind: offer?.offerType ?? 0
    readonly property string words: ["monthly", "lastchance", "holdstate", "dropped"][kind]
    readonly property string gem: Tr.text("loyalty.level_" + Math.max(0, Math.min(8, offer?.currentLevel || Loyalty.standing.level)))
    /// It stays while the popup closes: a bought offer is gone.
    property var goods: []

    title: Tr.text(kind === 0 ? "loyalty.offer_title" : `loyalty.offer_${words}_title`)
    text: Tr.text(`loyalty.offer_${words}_desc`, {
        statuspoints: `${offer?.missingPoints ?? ""} ${Tr.text("loyalty.offer_points")}`,
        savestatus: gem,
        points: offer?.missingPoints ?? ""
    })
    stage: ["stages/violet", "stages/sun", "stages/sea", "stages/rose"][kind]
    hero: "loyalty/offer " + kind
    rewards: RewardHelper.of(goods)
    buttons: BuyButton {
        id: buy
        tier: scene.offer?.priceTier ?? 0
        itemSlug: scene.offer?.offerSlug ?? ""
        disabled: itemSlug === ""
        text: scene.kind === 2 && price ? Tr.text("loyalty.offer_holdstate_button", {price: price}) : priceText
        onFinished: outcome => {
            if (outcome === PurchaseOutcome.Bought)
                scene.closeScene();
        }
    }
    onOfferChanged: if (offer) goods = offer.rewards
    Component.onCompleted: if (offer) goods = offer.rewards
}
