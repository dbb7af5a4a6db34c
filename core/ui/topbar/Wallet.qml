import QtQuick
import Casino.Ui

/// The player's chips. They count to every new balance, and a tap leads to more.
PlayerBalance {
    name: Tr.text("topbar.chips")
    amount: counter.text
    keeps: ["chips"]
    onClicked: PlayerLinks.buyChips()

    ChipCounter {
        id: counter
        target: UserData
        property: "walletChips"
        duration: Theme.motion.count
    }
}
