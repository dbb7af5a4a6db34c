import QtQuick
import Casino.JackpotBet
import Casino.Ui

/// A bet to begin with. The usual one stands out; what can win the jackpot says so.
DefaultButton {
    id: button

    required property betOption option

    implicitHeight: Theme.measure.big
    kind: option.standard ? DefaultButton.Price : DefaultButton.Secondary
    disabled: option.lockedUntil > 0
    text: option.text
    name: badge.text ? text + ", " + badge.text : text

    Badge {
        id: badge
        kind: Badge.Best
        text: !button.option.jackpot ? "" : button.disabled ? Tr.text("jackpotbet.locked", {level: button.option.lockedUntil}) : Tr.text("jackpot.type_jackpot")
        anchors.horizontalCenter: parent.horizontalCenter
        y: -height * 0.45
    }
}
