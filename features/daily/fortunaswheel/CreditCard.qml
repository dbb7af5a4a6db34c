pragma ComponentBehavior: Bound

import QtQuick
import Casino.FortunasWheel
import Casino.Ui

/// The selected credit: how far it is from a free one, and what can be done with it.
SkinableImage {
    id: card

    readonly property fortunaCredit credit: FortunasWheel.selected
    readonly property fortunaCredit free: credit.next()
    readonly property alias freePicture: freePicture
    readonly property var colors: AssetManager.palette("fortunaswheel")
    /// The steps light up and go out one after the other.
    property real uses: Math.min(10, credit.usageCount)

    address: "fortunaswheel/card"

    Behavior on uses { NumberAnimation { duration: 310 } }

    Headline {
        id: name
        x: 22
        y: 36 - height / 2
        width: Math.min(implicitWidth, 270)
        text: Tr.text(card.credit.nameKey, {amount: 1})
        font.pixelSize: Theme.size.popup
        color: card.colors.light
    }
    Label {
        x: name.x + name.width + 12
        y: 39 - height / 2
        width: 486 - x
        text: Tr.text("fortunas-wheel.ten_spins", {name: Tr.text(card.free.nameKey, {amount: 1})})
        font.pixelSize: Theme.size.small
        color: card.colors.soft
        horizontalAlignment: Text.AlignRight
    }
    SkinableImage { x: 16; y: 70; width: 52; height: 52; address: card.credit.picture }
    Repeater {
        model: 10

        SkinableImage {
            required property int index

            x: 70 + index * 34
            y: 84
            opacity: Math.max(0, Math.min(1, card.uses - index))
            address: "fortunaswheel/step"
        }
    }
    Caption {
        x: 412
        y: 76
        width: 72
        height: 40
        text: card.credit.usageCount + "/10"
        size: Theme.size.title
        color: card.colors.gold
    }
    SkinableImage {
        id: freePicture
        x: 486
        y: 40
        width: 92
        height: 92
        address: card.free.picture

        SequentialAnimation on scale {
            running: card.credit.earnedFree
            loops: Animation.Infinite
            alwaysRunToEnd: true

            NumberAnimation { to: 1.18; duration: 420; easing.type: Easing.OutSine }
            NumberAnimation { to: 1; duration: 420; easing.type: Easing.InSine }
        }
    }
    DefaultButton {
        x: 20
        y: 150
        width: 128
        height: 68
        text: Tr.text("fortunas-wheel.prizes")
        onClicked: FortunasWheel.openPrizePoolScene()
    }
    DefaultButton {
        x: 162
        y: 140
        width: 268
        height: 88
        hero: true
        costs: !card.credit.earnedFree
        disabled: !card.credit.earnedFree && !FortunasWheel.hasOpenReward && (!FortunasWheel.canSpin || FortunasWheel.spinning.busy)
        text: Tr.text(card.credit.earnedFree ? "fortunas-wheel.inventory_bonus_info" : "fortunas-wheel.inventory_spin_now")
        follows: FortunasWheel.opening
        onClicked: FortunasWheel.openSelected()
    }
    DefaultButton {
        visible: FortunasWheel.canBuy
        x: 444
        y: 150
        width: 128
        height: 68
        kind: DefaultButton.Price
        costs: false
        text: Tr.text("fortunas-wheel.buy")
        onClicked: FortunasWheel.openTokenShopScene()

        Shine { anchors.fill: parent; z: 2; running: card.credit.amount === 0; rest: 1500 }
    }
}
