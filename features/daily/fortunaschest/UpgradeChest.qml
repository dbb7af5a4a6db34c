pragma ComponentBehavior: Bound

import QtQuick
import Casino.FortunasChest
import Casino.Ui

/// The two dearer chests side by side.
Row {
    id: panel

    readonly property var colors: AssetManager.palette("fortunachest")

    spacing: 20

    component Offer: Item {
        id: offer

        property string picture
        property string title
        property string text
        default property alias button: place.data

        width: 316
        height: 520

        SkinableImage { address: "fortunachest/upgrade plate" }
        SkinableImage { x: 8; y: 8; width: 300; height: 313; address: offer.picture }
        Headline {
            x: 14
            y: 326
            width: 288
            height: 36
            text: offer.title
            color: panel.colors.gold
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
            fontSizeMode: Text.Fit
        }
        Label {
            x: 18
            y: 362
            width: 280
            height: 68
            text: offer.text
            color: panel.colors.light
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
        Item { id: place; x: 18; y: 438; width: 280; height: 64 }
    }

    Offer {
        picture: "fortunachest/upgrade red"
        title: Tr.text("fortuna.red_chest")
        text: Tr.text("fortuna.joker_increase_text", {amount: FortunasChest.jokerPriceIncrease})

        DefaultButton {
            anchors.fill: parent
            kind: DefaultButton.Primary
            costs: true
            icon: "icons/joker"
            text: Tr.text("fortuna.joker_increase_cta") + " " + FortunasChest.jokerPriceIncrease
            follows: FortunasChest.upgrading
            onClicked: FortunasChest.increaseRewards()
        }
    }
    Offer {
        visible: FortunasChest.upgradeChestData.priceCents > 0
        picture: "fortunachest/upgrade gold"
        title: Tr.text("fortuna.gold_chest")
        text: Tr.text("fortuna.gold_text")

        BuyButton {
            width: parent.width
            height: parent.height
            tier: FortunasChest.upgradeChestData.priceCents
            itemSlug: FortunasChest.upgradeChestData.shopItem
            showSummary: false
        }
    }
}
