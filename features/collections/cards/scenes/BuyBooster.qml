pragma ComponentBehavior: Bound

import QtQuick
import Casino.Cards
import Casino.Ui

/// The packs of a book: a card for each price.
PopupScene {
    id: scene

    readonly property boosterPackOffer offer: Symbols.offerIn(parameter.boosterOffer)
    readonly property var colors: AssetManager.palette("symbols")

    needs: ["boosterOffer"]
    title: Tr.text("symbols.get_packs")
    panelWidth: Math.min(1120, Math.max(560, offer.pricePoints.length * 280 + 2 * Theme.space.edge - 16))

    component PriceCard: SkinableImage {
        id: card

        required property packPricePoint record
        required property int index

        address: "symbols/panel pack"

        PackView { x: 118; y: 24; width: 112; visible: card.record.packageAmount > 3; theme: scene.offer.bookTheme; slug: scene.offer.bookSlug; rotation: 14 }
        PackView { x: 40; y: 24; width: 112; visible: card.record.packageAmount > 1; theme: scene.offer.bookTheme; slug: scene.offer.bookSlug; rotation: -12 }
        PackView { x: 72; y: 16; width: 128; theme: scene.offer.bookTheme; slug: scene.offer.bookSlug }
        Lettering { x: 192; y: 140; width: Math.min(implicitWidth, 70); text: card.record.packageAmount + "x"; size: 44 }
        Paragraph {
            x: 20
            y: 206
            width: 236
            height: 106
            color: scene.colors.main
            font.pixelSize: Theme.size.small
            verticalAlignment: Text.AlignVCenter
            text: "• " + (card.record.packageAmount > 1 ? Tr.text("symbols.buy_bullet_packages", {amountPacks: card.record.packageAmount, amount: card.record.cardAmountPerPackage})
                                                        : Tr.text("symbols.buy_bullet_package", {amount: card.record.cardAmountPerPackage}))
                + "\n• " + Tr.text("symbols.buy_bullet_betsize", {amount: scene.offer.betText})
        }
        DefaultButton {
            x: 20
            y: 320
            width: 236
            height: 66
            kind: DefaultButton.Price
            icon: "icons/joker"
            text: card.record.jokerPrice
            name: Tr.text("symbols.buy_packs_for", {count: card.record.packageAmount, amount: card.record.jokerPrice})
            follows: Symbols.buying
            onClicked: Symbols.buyPack(scene.offer, card.index)
        }
    }

    Strip {
        width: parent.width
        height: 420
        spacing: 4

        Repeater {
            model: RecordModel { records: scene.offer.pricePoints }

            PriceCard { }
        }
    }
    DefaultButton {
        visible: Symbols.hasSymbolsOffer
        anchors.horizontalCenter: parent.horizontalCenter
        icon: "icons/gift"
        text: Tr.text("symbols.special_offer")
        onClicked: {
            Symbols.triggerSymbolsOffer();
            scene.closeScene();
        }
    }
}
