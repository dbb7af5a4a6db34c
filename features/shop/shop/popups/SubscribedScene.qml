import QtQuick
import Casino.Ui

/// Thanks for a new subscription.
StagePopup {
    id: scene

    /// "chips" or "joker"
    property string goods

    undisturbed: true
    kept: true
    title: Tr.text("shop.thank_you")
    text: Tr.text("subscription.thanks_" + goods)
    stage: "shop/subscription/layers/bg-" + goods + "-small"
    hero: "shop/daily " + goods
    light: 0.9
    perks: [
        {picture: "icons/" + goods, text: Tr.text("subscription.every_day")},
        {picture: "shop/calendar", text: Tr.text("subscription.cancel_any_time")}
    ]
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("shop.great"); onClicked: scene.closeScene() }
}
