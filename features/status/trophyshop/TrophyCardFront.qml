import QtQuick
import Casino.TrophyShop
import Casino.Ui

/// The face of a card: the reward, its price, and how many are left.
TapPlate {
    id: front

    required property trophyItem item
    required property var reward
    required property string name
    /// Just bought: nothing but the reward, in its light.
    property bool onlyReward: false
    readonly property bool soldOut: item.isSoldOut && !onlyReward
    readonly property bool dim: !onlyReward && (item.isSoldOut || item.isTooDear)

    signal infoClicked

    interactable: !item.isSoldOut && !item.isTooDear

    Accessible.role: Accessible.Button
    Accessible.name: name
        + ", "
        + (soldOut ? bought.text : Tr.text(item.isTooDear ? "premiumshop.too_dear" : "premiumshop.balance", {amount: item.priceText}))
    Accessible.onPressAction: front.click()

    SkinableImage { x: -8; y: -8; address: front.dim ? "premiumshop/card dim" : "premiumshop/card" }
    Rays { visible: front.onlyReward; anchors.centerIn: picture; width: 300; height: 300 }
    RewardPicture {
        id: picture
        x: 40
        y: 16
        width: 104
        height: 104
        reward: front.reward
        counted: true
        opacity: front.dim ? 0.55 : 1
        scale: front.onlyReward ? 1.25 : 1

        Behavior on scale { NumberAnimation { duration: 400; easing.type: Easing.OutBack } }
    }
    Amount {
        x: 12
        y: 122
        width: front.width - 24
        horizontalAlignment: Text.AlignHCenter
        text: front.reward.amountText
        color: AssetManager.color("premiumshop/palette/amount")
    }
    Caption {
        x: 12
        y: 150
        width: front.width - 24
        height: 38
        text: front.reward.countedName
        wraps: true
        family: Theme.font.text
        size: Theme.size.small
    }
    TrophyPrice { visible: !front.onlyReward && !front.soldOut; x: 16; y: 190; item: front.item }
    Plate {
        visible: front.soldOut
        look: "pill done"
        x: 16
        y: 194
        width: 152
        height: 38

        Caption {
            id: bought
            anchors { fill: parent; margins: 6 }
            text: Tr.text("premiumshop.sold_out")
            size: Theme.size.tile
            color: Ink.main
        }
    }
    SkinableImage { visible: front.soldOut; anchors.centerIn: picture; address: "premiumshop/stamp" }
    Badge {
        x: -6
        y: -6
        kind: Badge.Best
        size: Theme.size.text
        text: front.item.amountLeft > 0 && !front.onlyReward ? Tr.text("premiumshop.left", {amount: front.item.amountLeft}) : ""
    }
    TapPlate {
        id: info
        visible: !front.onlyReward
        look: "badge rank"
        x: front.width - 28
        y: -6
        width: 34
        height: 34
        onTapped: front.infoClicked()

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("premiumshop.about", {name: front.name})
        Accessible.onPressAction: info.click()

        Caption { anchors.fill: parent; text: "i"; size: Theme.size.section; color: Ink.main }
    }
}
