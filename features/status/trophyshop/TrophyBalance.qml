import QtQuick
import Casino.TrophyShop
import Casino.Ui

/// The player's trophies, for any screen. Those that are won fly here; with canGetMore a tap opens their shop.
Balance {
    id: balance

    name: Tr.text("rewards.premiumshopcurrency")
    icon: "icons/trophy"
    amount: TrophyShop.walletText
    onClicked: TrophyShop.openMainScene()

    RewardPlace { width: balance.height; height: balance.height; keeps: ["premiumshopcurrency"] }
}
