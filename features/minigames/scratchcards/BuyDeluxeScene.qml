import QtQuick
import Casino.ScratchCards
import Casino.Ui

/// The black cards, for chips.
CardShop {
    title: Tr.text("threeluckysymbolsdeluxe.shop")
    loading: ThreeLuckySymbols.deluxe
    options: ThreeLuckySymbols.deluxeOptions
    emptyIcon: "threeluckysymbols/small deluxe"
    header: Wallet { width: 250; anchors { right: parent.right; verticalCenter: parent.verticalCenter } }
    Component.onCompleted: ThreeLuckySymbols.loadDeluxe()

    offer: CardOffer {
        id: card

        width: 340
        kind: "deluxe"
        price.icon: "icons/chips"
        price.text: record.chipsPriceText
        price.onClicked: ThreeLuckySymbols.buyDeluxe(record.id)

        Amount {
            width: parent.width
            text: Tr.text("threeluckysymbolsdeluxe.max_chips", {amount: card.record.maxChipsText})
            font.pixelSize: 28
            horizontalAlignment: Text.AlignHCenter
        }
        Amount {
            width: parent.width
            visible: text !== ""
            text: card.record.maxJokersText && Tr.text("threeluckysymbolsdeluxe.max_jokers", {amount: card.record.maxJokersText})
            font.pixelSize: 28
            horizontalAlignment: Text.AlignHCenter
        }
    }
}
