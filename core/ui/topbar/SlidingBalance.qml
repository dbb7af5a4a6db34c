import QtQuick
import Casino.Ui

/// What the player has, sliding in at the upper right edge of the screen.
Balance {
    id: balance

    property bool jokers: false
    property real out

    x: Stage.width - Stage.notch - Theme.space.edge - width + out * (width + 80)
    y: 15
    name: Tr.text(jokers ? "rewards.joker" : "rewards.chips")
    icon: jokers ? "icons/joker" : "icons/chips"
    amount: jokers ? UserData.jokersText : UserData.chipsText

    NumberAnimation on out { from: 1; to: 0; duration: 500; easing.type: Easing.OutBack }
}
