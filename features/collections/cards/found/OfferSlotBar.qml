import Casino.Cards
import Casino.Ui

/// The way to more slots, from the album's footer.
IconButton {
    visible: Symbols.status.offersSlots
    name: Tr.text("symbols.more_slots")
    icon: "icons/lock"
    badge: "+"
    onClicked: CardShop.offerSlots()
}
