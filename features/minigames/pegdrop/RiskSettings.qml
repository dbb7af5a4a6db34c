import QtQuick
import Casino.PegDrop
import Casino.Ui

/// The stake of the risk game, and what it can bring at best.
Panel {
    id: settings

    width: 480
    height: 384

    Headline {
        x: 24
        y: 20
        width: parent.width - 48
        text: Tr.text("zudezuziv.risk_game")
        font.pixelSize: Theme.size.popup
        horizontalAlignment: Text.AlignHCenter
    }
    Label {
        x: 24
        y: 70
        width: parent.width - 48
        text: Tr.text("zudezuziv.your_bet")
        color: Ink.soft
        horizontalAlignment: Text.AlignHCenter
    }
    IconButton {
        x: 24
        y: 100
        width: 64
        height: 64
        glyph: "minus"
        name: Tr.text("zudezuziv.less")
        disabled: PegDrop.riskBetStep === 0
        interactable: !PegDrop.betting.busy // what is read is what is staked
        onClicked: --PegDrop.riskBetStep
    }
    Well {
        x: 104
        y: 100
        width: parent.width - 208
        height: 64

        Amount {
            x: 12
            width: parent.width - 24
            height: 64
            text: PegDrop.riskBetText
            font.pixelSize: Theme.size.big
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
    }
    IconButton {
        x: parent.width - 88
        y: 100
        width: 64
        height: 64
        glyph: "plus"
        name: Tr.text("zudezuziv.more")
        disabled: PegDrop.riskBetStep === 4
        interactable: !PegDrop.betting.busy
        onClicked: ++PegDrop.riskBetStep
    }
    Label {
        x: 24
        y: 184
        width: parent.width - 48
        text: Tr.text("zudezuziv.highest_win")
        color: Ink.soft
        horizontalAlignment: Text.AlignHCenter
    }
    Lettering {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 208
        width: Math.min(implicitWidth, parent.width - 60)
        text: PegDrop.maxWinText
        size: 56
    }
    DefaultButton {
        x: 24
        y: parent.height - height - 24
        width: parent.width - 48
        height: Theme.measure.big
        kind: DefaultButton.Primary
        costs: true
        text: Tr.text("zudezuziv.confirm_bet")
        follows: PegDrop.betting
        onClicked: PegDrop.confirmRiskBet()
    }
}
