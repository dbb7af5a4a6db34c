import QtQuick
import Casino.Cards
import Casino.Ui

/// The extra slots at the end of the found cards: for sale, or with the time that is left of them.
TapPlate {
    id: card

    readonly property cardExtensionSlots slots: Symbols.status.cardExtension
    readonly property bool bought: slots.active

    look: bought ? "well" : "secondary"
    implicitWidth: 436
    implicitHeight: 72
    interactable: !bought
    onTapped: CardShop.offerSlots()

    Accessible.role: Accessible.Button
    Accessible.name: words.text
    Accessible.onPressAction: card.click()

    Countdown { id: left; until: card.bought ? card.slots.end : new Date(NaN) }
    SkinableImage { x: 14; y: 12; width: 46; height: 46; address: card.bought ? "icons/key" : "icons/lock" }
    Label {
        id: words
        x: 70
        width: (card.bought ? time.x : price.x) - x - 12
        height: parent.height - 4
        verticalAlignment: Text.AlignVCenter
        text: card.bought ? Tr.text("symbols.card_sold_unlocked")
            : Tr.text(card.slots.days === 1 ? "symbols.card_unlock_card_day" : "symbols.card_unlock_card_days", {days: card.slots.days})
    }
    TimeLeft {
        id: time
        visible: card.bought && left.running
        x: parent.width - width - 14
        anchors.verticalCenter: parent.verticalCenter
        size: Theme.size.small
        text: left.left < 60 ? Format.readable(left.left, 1) : Format.readable(left.left, 2, Format.Hours | Format.Minutes)
    }
    JokerPrice { id: price; visible: !card.bought; x: parent.width - width - 14; y: 16; amount: card.slots.price }
}
