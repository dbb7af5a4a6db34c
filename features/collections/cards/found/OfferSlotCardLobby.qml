import QtQuick
import Casino.Cards
import Casino.Ui

/// The same above the list of books.
TapPlate {
    id: card

    readonly property cardExtensionSlots slots: Symbols.status.cardExtension

    look: "secondary"
    visible: Symbols.status.offersSlots
    /// Where there is less room than it wants it shows only the price, then only the lock.
    property real room: implicitWidth
    readonly property bool isShort: room < implicitWidth
    readonly property bool isTiny: room < price.width + 56

    implicitWidth: price.width + 146
    width: isTiny ? height : isShort ? price.width + 56 : implicitWidth
    implicitHeight: 52
    onTapped: CardShop.offerSlots()

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text(slots.days === 1 ? "symbols.card_slot_unlock_day" : "symbols.card_slot_unlock_days", {days: slots.days})
    Accessible.onPressAction: card.click()

    SkinableImage { x: card.isTiny ? 10 : 8; y: 9; width: 32; height: 32; address: "icons/lock" }
    Label {
        visible: !card.isShort
        x: 44
        width: price.x - x - 6
        height: parent.height - 4
        wrapMode: Text.WordWrap
        verticalAlignment: Text.AlignVCenter
        font.pixelSize: Theme.size.least
        text: Tr.text("symbols.more_slots")
    }
    JokerPrice { id: price; visible: !card.isTiny; x: parent.width - width - 7; y: 5; amount: card.slots.price }
}
