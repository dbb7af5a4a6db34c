import Casino.Cards
import Casino.Ui

/// There while a book sells packs.
DefaultButton {
    property cardBook record

    visible: record.sellsPacks
    text: Tr.text("symbols.get_packs")
    follows: CardShop.offering
    onClicked: CardShop.offerPacks(record.slug)
}
