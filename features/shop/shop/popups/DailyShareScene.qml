import QtQuick
import Casino.Ui

/// A subscription has paid: its goods lie in the wallet already, and fly there once more when the player has read it.
StagePopup {
    id: scene

    readonly property string goods: parameter.goods === "joker" ? "joker" : "chips"

    title: Tr.text("shop.daily_bonus_header_" + goods)
    text: Tr.text("subscription.arrived_" + goods)
    stage: "shop/subscription/layers/bg-" + goods + "-small"
    hero: "shop/daily " + goods
    light: 0.9
    rewards: RewardHelper.of(parameter.rewards ?? [])
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("shop.great")
        onClicked: {
            scene.sendHome();
            scene.closeScene();
        }
    }
}
