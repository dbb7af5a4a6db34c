pragma ComponentBehavior: Bound

import QtQuick
import Casino.Bailout
import Casino.OfferData
import Casino.ShopCommon
import Casino.Ui

/// The third bailout: the free chips, and an offer beside them. It stays until the player closes it.
BailoutBaseScene {
    id: scene

    readonly property pricePointData point: bailout.offer.firstPoint
    readonly property bool hasOffer: point.priceMobile > 0
    readonly property var extras: RewardHelper.of(point.secondaries)
    /// Side by side they would be too small to read.
    readonly property bool inRows: extras.length > 4
    property bool bought: false

    title: Tr.text("bailout.title_3")
    text: Tr.text("bailout.text_3")
    buoyX: hasOffer ? 190 - narrower * 0.35 : 400 - narrower / 2
    buoySize: hasOffer ? 280 - narrower * 0.2 : 380
    giftX: hasOffer ? 370 - narrower * 0.8 : 690 - narrower * 0.7
    giftWidth: hasOffer ? 360 - narrower * 0.06 : 400
    world: Plate {
        id: offer

        look: "offer"
        visible: scene.hasOffer
        x: 754 - scene.narrower * 0.87
        y: 116
        width: 470 - scene.narrower * 0.08
        height: 560

        Beams { anchors.centerIn: pile; width: 460; height: 340; opacity: 0.7 }
        SkinableImage { id: pile; anchors.horizontalCenter: parent.horizontalCenter; y: 22; width: 240; height: 240; address: "chips/6" }
        Badge { x: 18; y: -12; text: Theme.buttonText(Tr.text("bailout.offer")); kind: Badge.Best; size: Theme.size.text }
        Amount {
            x: Theme.space.inner
            y: 258
            width: parent.width - 2 * x
            text: Tr.text("bailout.free_chips", {amount: scene.bailout.offerChipsText})
            font.pixelSize: Theme.size.big
            horizontalAlignment: Text.AlignHCenter
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 314
            spacing: Theme.space.row
            scale: Math.min(1, (offer.width - 2 * Theme.space.inner) / Math.max(1, width))

            Repeater {
                model: scene.inRows ? [] : scene.extras

                RewardTile {
                    required property var modelData

                    width: 128
                    height: 126
                    reward: modelData
                    amount: modelData.amountAdded
                }
            }
        }
        GoodsGrid {
            x: Theme.space.inner
            y: 314
            width: parent.width - 2 * x
            height: buy.y - y - gap
            goods: scene.inRows ? scene.extras : []
            columns: Math.max(3, Math.ceil(goods.length / 2))
            cellHeight: (height - gap) / 2
        }
        BuyButton {
            id: buy

            visible: !scene.bought
            x: 28
            y: parent.height - height - 28
            width: parent.width - 2 * x
            height: Theme.measure.hero
            tier: scene.point.priceMobile
            itemSlug: scene.bailout.offer.uniqueOfferSetId
            cartId: scene.point.shoppingCartId
            onBought: {
                scene.bought = true;
                scene.playFountain(offer.x + offer.width / 2);
            }
        }
        TakenTick { anchors.centerIn: buy; visible: scene.bought; name: Tr.text("bailout.bought") }
    }
}
