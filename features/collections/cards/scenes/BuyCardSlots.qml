import QtQuick
import Casino.Cards
import Casino.Ui

/// More slots for found cards, for some days.
StagePopup {
    id: scene

    readonly property cardExtensionSlots slots: Symbols.status.cardExtension

    title: Tr.text("symbols.more_slots")
    text: Tr.text(slots.days === 1 ? "symbols.card_slot_unlock_day" : "symbols.card_slot_unlock_days", {days: slots.days})
    stage: "stages/violet"
    actors: [
        SkinableImage { x: 18; y: 150; width: 110; height: 150; rotation: -12; address: "symbols/cards/card_front_green" },
        SkinableImage { x: 180; y: 150; width: 110; height: 150; rotation: 12; address: "symbols/cards/card_front_orange" },
        SkinableImage { x: 90; y: 116; width: 130; height: 177; address: "symbols/cards/card_front_violet" },
        SkinableImage { x: 108; y: 140; width: 92; height: 92; address: "icons/key" }
    ]
    perks: [
        {picture: "symbols/well extra", text: Tr.text("symbols.more_slots")},
        {picture: "symbols/hourglass", text: Tr.text(slots.days === 1 ? "div.day" : "div.days"), amount: String(slots.days)},
        {picture: "symbols/small card", text: Tr.text("symbols.more_finds")}
    ]
    buttons: DefaultButton {
        kind: DefaultButton.Price
        icon: "icons/joker"
        text: scene.slots.price
        name: Tr.text("symbols.buy_for", {amount: scene.slots.price})
        follows: CardShop.buying
        onClicked: CardShop.buySlots()
    }
}
