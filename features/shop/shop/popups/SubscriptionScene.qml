pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// How it stands with a subscription of the player, and on a second page how subscriptions work.
StagePopup {
    id: scene

    readonly property bool jokers: parameter.type === "jokers"
    readonly property string goods: jokers ? "joker" : "chips"
    readonly property subscriptionData subscription: jokers ? UserData.jokersSubscription : UserData.chipsSubscription
    readonly property string status: subscription.status === "active" || subscription.status === "stopped" ? subscription.status
        : "inactive"
    property bool moreInfo: false

    needs: ["type"]
    title: Tr.text("shop.daily_bonus_header_" + goods)
    stage: "shop/subscription/layers/bg-" + goods + "-small"
    hero: "shop/daily " + goods
    Component.onCompleted: if (!jokers && parameter.type !== "chips") closeScene()
    buttons: DefaultButton {
        text: Tr.text(scene.moreInfo ? "subscription.back" : "subscription.more_info")
        onClicked: scene.moreInfo = !scene.moreInfo
    }

    Repeater {
        model: scene.moreInfo ? [
            {picture: "icons/shop", text: Tr.text("subscription.terms_price")},
            {picture: "shop/resting", text: Tr.text("subscription.terms_cancel")},
            {picture: "shop/daily " + scene.goods, text: Tr.text("subscription.terms_keep")}
        ] : [
            {picture: scene.status === "active" ? "shop/running" : "shop/resting", text: Tr.text("subscription.state_" + scene.status)},
            {
                picture: "icons/shop",
                text: Tr.text(
                    "subscription.price_per_month",
                    {amount: scene.subscription.userPrice + " " + scene.subscription.userCurrency}
                )
            },
            {
                picture: "shop/calendar",
                text: Tr.text("subscription.next_" + scene.goods, {date: Format.date(scene.subscription.nextBookDate)})
            }
        ].slice(0, !scene.subscription.exists ? 1 : scene.status === "inactive" ? 2 : 3) // then no more goods come

        Plate {
            id: row

            required property var modelData

            look: "row"
            width: parent?.width ?? 0
            height: (scene.room - 2 * Theme.space.tile) / 3 - 4

            SkinableImage { x: 14; anchors.verticalCenter: parent.verticalCenter; width: 52; height: 52; address: row.modelData.picture }
            Label {
                x: 80
                anchors.verticalCenter: parent.verticalCenter
                width: row.width - x - 12
                text: row.modelData.text
                font.pixelSize: Theme.size.tile
            }
        }
    }
}
