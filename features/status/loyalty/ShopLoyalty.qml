import QtQuick
import Casino.Loyalty
import Casino.Ui

/// What the player's gem adds to every purchase, in the head of the shop.
TapPlate {
    id: badge

    readonly property loyaltyStanding standing: Loyalty.standing

    look: "pill"
    implicitWidth: standing.level > 0 ? 112 : 52
    implicitHeight: 44
    onTapped: Loyalty.openMainScene()

    Accessible.role: Accessible.Button
    Accessible.name: `${Tr.text("loyalty.title")}: ${Tr.text("loyalty.shopbonus")} ${Loyalty.shopBonus}`
    Accessible.onPressAction: badge.click()

    SkinableImage { x: 6; y: 2; width: 40; height: 40; address: "profile/loyalty/ico_" + badge.standing.gem }
    Caption {
        visible: badge.standing.level > 0
        x: 48
        width: badge.width - x - 10
        height: badge.height
        text: Tr.text("loyalty.shop_bonus", {amount: Loyalty.shopBonus})
        color: Ink.value
        size: Theme.size.tile
    }
}
