import QtQuick
import Casino.ScratchCards
import Casino.Ui

/// Cards for jokers.
CardShop {
    title: Tr.text("threeluckysymbols.shop")
    loading: ThreeLuckySymbols.sale
    options: ThreeLuckySymbols.saleOptions
    emptyIcon: "threeluckysymbols/small chips"
    header: WalletJoker { width: 164; anchors { right: parent.right; verticalCenter: parent.verticalCenter } }
    Component.onCompleted: ThreeLuckySymbols.loadSale()

    offer: CardOffer {
        id: card

        required property int index

        kind: ["chips", "joker", "deluxe"][index % 3]
        price.icon: "icons/joker"
        price.text: record.price
        price.onClicked: ThreeLuckySymbols.buy(record.id)

        Label { width: parent.width; text: Tr.text("threeluckysymbols.up_to"); color: Ink.soft; horizontalAlignment: Text.AlignHCenter }
        Amount { width: parent.width; text: card.record.maxChipsText; font.pixelSize: 46; horizontalAlignment: Text.AlignHCenter }
    }
}
