import QtQuick
import Casino.Ui

/// The player's jokers, with the way to more of them.
PlayerBalance {
    name: Tr.text("topbar.jokers")
    icon: "icons/joker"
    isValue: false
    amount: UserData.jokersText
    keeps: ["joker", "jackpotjoker"]
    onClicked: PlayerLinks.buyJokers()
}
