import QtQuick
import Casino.Loyalty
import Casino.Ui

/// Chips and points for money. Opened without a slug it shows the first offer.
StagePopup {
    id: scene

    /// The offer stays while the popup closes: a bought one is gone.
    property loyaltyOffer offer

    title: Tr.text(offer.kind === "monthly" ? "loyalty.offer_title" : `loyalty.offer_${offer.kind}_title`)
    text: Tr.text(`loyalty.offer_${offer.kind}_desc`, {
        statuspoints: `${offer.missingPoints} ${Tr.text("loyalty.offer_points")}`,
        savestatus: Tr.text(offer.currentGem),
        points: offer.missingPoints
    })
    stage: offer.kind === "monthly" ? "stages/violet"
        : offer.kind === "lastchance" ? "stages/sun"
        : offer.kind === "holdstate" ? "stages/sea"
        : "stages/rose"
    hero: "loyalty/offer " + offer.kind
    rewards: offer.rewards
    buttons: BuyButton {
        tier: scene.offer.priceTier
        itemSlug: scene.offer.offerSlug
        disabled: itemSlug === ""
        text: scene.offer.kind === "holdstate" && price ? `${Tr.text("loyalty.offer_holdstate_button")} ${price}` : priceText
        onFinished: outcome => {
            if (outcome === PurchaseOutcome.Bought)
                scene.closeScene();
        }
    }
    Component.onCompleted: offer = Loyalty.offerOf(String(parameter.offer ?? ""), String(parameter.kind ?? ""))

    Connections {
        target: Loyalty

        /// It was bought in an earlier attempt, whose goods have come only now, or it has run out.
        function onUpdated() {
            if (scene.offer.offerSlug && !Array.from(Loyalty.offers).some(one => one.offerSlug === scene.offer.offerSlug))
                scene.closeScene();
        }
    }
}
