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

    component Way: Panel {
        id: way

        property string title
        default property alias contents: area.data
        property alias button: button

        width: 302
        height: 376

        Headline { x: 16; y: 18; width: parent.width - 32; text: way.title; font.pixelSize: 28; horizontalAlignment: Text.AlignHCenter }
        Item { id: area; x: 16; y: 62; width: parent.width - 32; height: 220 }
        DefaultButton { id: button; x: 16; y: parent.height - height - 16; width: parent.width - 32; height: Theme.measure.big }
    }

    Way {
        title: Tr.text("zudezuziv.normal_game")
        button.kind: DefaultButton.Primary
        button.disabled: !PegDrop.enoughBugsCollected
        button.text: {
            const missing = PegDrop.minBugs - PegDrop.bugsCollected;
            return Tr.text(PegDrop.enoughBugsCollected ? "zudezuziv.play_now" : missing === 1 ? "zudezuziv.one_more_bug" : "zudezuziv.amount_more_bug", {amount: missing});
        }
        button.onClicked: menu.normalChosen()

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
    Way {
        title: Tr.text("zudezuziv.risk_game")
        button.disabled: !PegDrop.canRisk
        button.text: Tr.text("zudezuziv.risk_play")
        button.onClicked: menu.riskChosen()

        SkinableImage { x: 47; y: -6; width: 176; height: 162; address: "zudezuziv/winlayer/win_bug_risk" }
        Paragraph {
            y: 152
            width: parent.width
            text: PegDrop.canRisk ? Tr.text("zudezuziv.risk_line") : Tr.text("zudezuziv.risk_needs", {amount: PegDrop.minWalletText})
            color: Ink.main
            horizontalAlignment: Text.AlignHCenter
        }
    }
}
