pragma ComponentBehavior: Bound

import QtQuick
import Casino.PegDrop
import Casino.Ui

/// Two ways in: with the beetles that the spins have brought, or with a part of the wallet.
Row {
    id: menu

    signal normalChosen
    signal riskChosen

    spacing: Theme.space.card

    GameChoice {
        title: Tr.text("zudezuziv.normal_game")
        entry.kind: DefaultButton.Primary
        entry.disabled: !PegDrop.enoughBugsCollected
        entry.text: {
            const missing = PegDrop.minBugs - PegDrop.bugsCollected;
            return Tr.text(
                PegDrop.enoughBugsCollected ? "zudezuziv.play_now" : missing === 1 ? "zudezuziv.one_more_bug" : "zudezuziv.amount_more_bug",
                {amount: missing}
            );
        }
        entry.onClicked: menu.normalChosen()

        Repeater {
            model: 3

            SkinableImage {
                required property int index
                x: [14, 146, 80][index]
                y: [8, 8, 106][index]
                width: 108
                height: 120
                address: index < PegDrop.bugsCollected ? "zudezuziv/beetle" : "zudezuziv/beetle outline"
            }
        }
    }
    GameChoice {
        title: Tr.text("zudezuziv.risk_game")
        entry.disabled: !PegDrop.canRisk
        entry.text: Tr.text("zudezuziv.risk_play")
        entry.onClicked: menu.riskChosen()

        SkinableImage { x: 57; y: -10; width: 156; height: 144; address: "zudezuziv/winlayer/win_bug_risk" }
        Paragraph {
            y: 134
            width: parent.width
            text: PegDrop.canRisk ? Tr.text("zudezuziv.risk_line") : Tr.text("zudezuziv.risk_needs", {amount: PegDrop.minWalletText})
            color: Ink.main
            horizontalAlignment: Text.AlignHCenter
        }
    }
}
