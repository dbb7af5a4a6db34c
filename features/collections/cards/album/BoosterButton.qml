import Casino.Boosters
import Casino.Cards
import Casino.Ui

/// The way to the boosters that find more cards, with the spins that are left of an active one.
DefaultButton {
    id: button

    readonly property boosterData booster: Boosters.inventory.activeBooster("symbols-booster")

    icon: "symbols/rocket"
    text: booster.exists ? Tr.text("symbols.booster_active") + " " + booster.spinCount : Tr.text("symbols.booster_activate")
    onClicked: Boosters.openInventoryScene("symbols-booster")
}
