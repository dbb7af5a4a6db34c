import QtQuick
import Casino.Shop
import Casino.Ui

/// The payment bar's rewards. They are collected when it closes.
RewardScene {
    id: scene

    needs: ["rewards"]
    picture: "common/chest open"
    title: Tr.text("paymentbar.bonus")
    text: Tr.text("paymentbar.bonus_reason")
    action: Tr.text("shop.collect")
    onCollected: closeScene()
    onClosing: Shop.collectBonus(goods.rewards)
    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()

    LandingGoods {
        id: goods

        room: Qt.size(scene.width - 2 * Theme.space.group, 210)
        rewards: RewardHelper.of(scene.parameter.rewards)
    }
}
