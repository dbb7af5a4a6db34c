import QtQuick
import Casino.Cards
import Casino.Ui

/// Some packs and their price: a row, or upright with the button below.
Card {
    id: card

    required property boosterPackOffer offer
    required property packPricePoint record
    required property int index
    property bool upright: false

    implicitHeight: 214

    Accessible.role: Accessible.Grouping
    Accessible.name: record.packageAmount > 1
        ? Tr.text("symbols.buy_bullet_packages", {amountPacks: record.packageAmount, amount: record.cardAmountPerPackage})
                                              : Tr.text("symbols.buy_bullet_package", {amount: record.cardAmountPerPackage})

    PackFan {
        id: packs
        x: card.upright ? 12 : 8
        y: card.upright ? 18 : 10
        width: card.upright ? 152 : 104
        height: card.upright ? 106 : card.height - 2 * y
        count: card.record.packageAmount
        theme: card.offer.bookTheme
        slug: card.offer.bookSlug
    }
    Column {
        x: packs.x + packs.width + 8
        y: packs.y + (packs.height - height) / 2
        width: (card.upright ? card.width - 12 : buy.x - 8) - x

        Amount { width: parent.width; text: card.record.packageAmount + "x"; font.pixelSize: card.upright ? 42 : Theme.size.popup }
        Label {
            width: parent.width
            text: Tr.text("symbols.pack_cards", {amount: card.record.packageAmount * card.record.cardAmountPerPackage})
            color: Ink.soft
            font.pixelSize: Theme.size.small
        }
    }
    DefaultButton {
        id: buy
        x: card.upright ? 14 : card.width - width - 12
        y: card.upright ? card.height - height - 14 : (card.height - height) / 2
        width: card.upright ? card.width - 2 * x : 152
        height: 60
        kind: DefaultButton.Price
        icon: "icons/joker"
        text: card.record.jokerPrice
        letterShare: 0.5
        name: Tr.text("symbols.buy_packs_for", {count: card.record.packageAmount, amount: card.record.jokerPrice})
        follows: CardShop.buying
        onClicked: CardShop.buyPack(card.offer, card.index)
    }
}
