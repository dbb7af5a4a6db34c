import QtQuick
import Casino.JackpotBet
import Casino.Ui

/// A bet to choose, and what it can do.
TapPlate {
    id: cell

    required property betOption option
    property bool chosen: false
    /// Some bets can win a jackpot, so the others say that they can't.
    property bool marked: false

    readonly property bool locked: option.lockedUntil > 0
    readonly property string use: locked ? Tr.text("jackpotbet.locked", {level: option.lockedUntil})
        : option.jackpot ? Tr.text("jackpot.type_jackpot")
        : marked ? Tr.text("jackpotbet.no_jackpot")
        : ""

    look: locked ? "field" : chosen ? "chosen" : "row"
    disabled: locked
    costs: true
    holdThreshold: 0
    implicitHeight: 84

    Accessible.role: Accessible.RadioButton
    Accessible.name: use ? option.text + ", " + use : option.text
    Accessible.checked: chosen
    Accessible.onPressAction: cell.click()

    Plate {
        z: -1
        visible: cell.chosen
        look: "bubble"
        anchors.fill: parent
        anchors.margins: -3
    }
    Amount {
        id: bet
        x: 6
        y: (cell.height - height - (words.text ? words.height : 0)) / 2
        width: cell.width - 2 * x
        text: cell.option.text
        color: cell.locked ? Ink.quiet : Ink.main
        font.pixelSize: Theme.size.popup
        horizontalAlignment: Text.AlignHCenter
    }
    Label {
        id: words
        x: 6
        y: bet.y + bet.height
        width: cell.width - 2 * x
        text: cell.use
        color: cell.locked ? Ink.quiet : cell.option.jackpot ? Ink.value : Ink.soft
        font.pixelSize: Theme.size.small
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.NoWrap
    }
    Tick {
        visible: cell.chosen
        x: cell.width - 20
        y: -12
        width: 30
        height: 30
    }
}
