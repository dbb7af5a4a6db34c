import QtQuick
import Casino.TrophyShop
import Casino.Ui

/// What the tile and the bar's icon both show: the balance.
TeaserTile {
    tone: TeaserTile.Sun
    title: Tr.text("premiumshop.title")
    line: Tr.text("premiumshop.balance", {amount: TrophyShop.walletText})
    brief: TrophyShop.walletText
    amount: TrophyShop.walletText
    picture: "icons/trophy"

    RewardPlace { anchors.fill: parent; keeps: ["premiumshopcurrency"] }
}
