import QtQuick
import Casino.Boosters
import Casino.Ui

/// The booster that doubles what counts for the cup: a tap switches it on, the plus buys more spins.
TapPlate {
    id: tile

    readonly property boosterData booster: Boosters.shown.booster("spincup-booster", "2")

    visible: booster.exists
    look: booster.isActive ? "best" : "card"
    width: 92
    height: 111
    costs: true
    onTapped: if (booster.isOpen) Boosters.activate(booster.type, booster.multiplier)

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("spincup.booster", {spins: booster.spinCount})
    Accessible.onPressAction: tile.click()

    Glow { x: 6; y: -4; width: 80; height: 80; color: Theme.color.glowValue; opacity: tile.booster.isActive ? 0.9 : 0.3 }
    SkinableImage { x: 18; y: 6; width: 56; height: 56; address: "spincup/rocket"; grey: !tile.booster.isActive && !tile.booster.isOpen }
    Badge { x: -8; y: -8; kind: Badge.New; size: 16; text: "x2" }
    Plate {
        look: "pill"
        x: 5
        y: 69
        width: 82
        height: 34
        Caption { x: 6; width: 38; height: 34; text: tile.booster.spinCount; size: 20; color: tile.booster.isActive ? Ink.done : Ink.main }
    }
    IconButton {
        x: 50
        y: 68
        width: 36
        height: 36
        touch: Theme.measure.touch
        glyph: "plus"
        name: Tr.text("spincup.booster_more")
        disabled: tile.booster.isFull
        onClicked: Boosters.openBuySpinsLayer(tile.booster.type, tile.booster.multiplier)
    }
}
