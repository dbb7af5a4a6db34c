pragma ComponentBehavior: Bound

import QtQuick
import Casino.SpinBot
import Casino.Ui

/// What a run has won. It goes on counting while the bot plays.
PopupScene {
    id: scene

    title: Tr.text("spinbot.summary")
    panelWidth: 760
    buttons: DefaultButton { kind: DefaultButton.Primary; text: Tr.text("div.ok"); onClicked: scene.closeScene() }

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: Theme.space.tile

        Repeater {
            model: ["legendary", "mega", "big", "normal"]

            Plate {
                id: medal
                required property string modelData
                readonly property string amount: "x" + SpinBot.stats.wins[modelData]

                look: modelData === "legendary" ? "best" : "card"
                width: 164
                height: 212

                Accessible.role: Accessible.StaticText
                Accessible.name: name.text + " " + amount

                SkinableImage { x: 22; y: 12; address: "spinbot/medal " + medal.modelData }
                Amount {
                    x: 10
                    y: 130
                    width: parent.width - 20
                    text: medal.amount
                    font.pixelSize: Theme.size.amount
                    horizontalAlignment: Text.AlignHCenter
                }
                Label {
                    id: name
                    x: 10
                    y: 174
                    width: parent.width - 20
                    text: Tr.text("spinbot.wins_" + medal.modelData)
                    horizontalAlignment: Text.AlignHCenter
                }
            }
        }
    }
    Well {
        width: parent.width
        height: 84

        Label {
            x: 28
            width: 140
            height: parent.height
            text: Tr.text("spinbot.won")
            font.pixelSize: Theme.size.section
            verticalAlignment: Text.AlignVCenter
        }
        Amount {
            x: 170
            width: parent.width - 270
            height: parent.height
            text: SpinBot.stats.wonText
            font.pixelSize: 50
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
        SkinableImage { x: parent.width - 84; y: 10; width: 64; height: 64; address: "icons/chips" }
    }
    Label {
        readonly property real staked: SpinBot.stats.spins * SpinBot.stake

        visible: staked > 0
        width: parent.width
        text: Tr.text(
            "spinbot.staked",
            {spins: SpinBot.stats.spins, bet: Format.toChipString(SpinBot.stake), amount: Format.toChipString(staked)}
        )
        color: Ink.soft
        horizontalAlignment: Text.AlignHCenter
    }
}
