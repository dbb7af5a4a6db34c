import QtQuick
import Casino.Penthouse
import Casino.Ui

/// Below the lift: how the floor stands, and once it is won the choice. One makes room for the other.
Plate {
    id: desk

    property penthouseData floor
    /// The lift is on its way.
    property bool busy: false
    /// Down, and what that has cost.
    property bool falls: false
    property penthouseData fall
    readonly property bool known: floor.level > 0

    property real choice: floor.won ? 1 : 0

    Behavior on choice {
        enabled: desk.floor.modifiedBy !== PenthouseNews.Init
        NumberAnimation { duration: 500; easing.type: Easing.InOutQuad }
    }

    look: "on art"
    width: 340
    height: 608

    Well {
        visible: desk.known
        x: 40
        y: 432
        width: 260
        height: 38

        Tick { visible: desk.floor.won; width: 30; height: 30; x: 5; y: 4 }
        Label {
            x: desk.floor.won ? 40 : 12
            width: parent.width - x - 12
            height: parent.height
            text: Tr.text(desk.floor.won ? "penthouseparty.target_won" : "penthouseparty.target_amount", {amount: desk.floor.targetText})
            wrapMode: Text.NoWrap
            minimumPixelSize: 11
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
    }
    Item {
        y: 472
        width: parent.width
        height: 150
        clip: true

        Column {
            visible: desk.falls
            x: 16
            y: 10
            width: parent.width - 32
            spacing: Theme.space.line

            Headline { width: parent.width; text: Tr.text("penthouseparty.out_of_spins"); horizontalAlignment: Text.AlignHCenter }
            Label {
                visible: desk.fall.failedAtLevel > 1
                width: parent.width
                text: Tr.text("penthouseparty.prize_gone")
                horizontalAlignment: Text.AlignHCenter
            }
            Row {
                visible: desk.fall.lostText !== ""
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: Theme.space.line

                Amount { text: desk.fall.lostText; font.pixelSize: Theme.size.amount }
                SkinableImage { width: 32; height: 32; address: "icons/chips" }
            }
        }
        Item {
            visible: desk.known && desk.choice < 1 && !desk.falls
            y: 150 * desk.choice
            width: parent.width
            height: parent.height

            Headline {
                x: 16
                y: 10
                width: parent.width - 32
                text: Tr.text(
                    desk.floor.spinsLeft === 1 ? "penthouseparty.spin_to_go" : "penthouseparty.spins_to_go",
                    {amount: desk.floor.spinsLeft}
                )
                horizontalAlignment: Text.AlignHCenter
            }
            ProgressBar { x: 20; y: 52; width: 300; height: 22; progress: desk.floor.share; moveSpeed: 0.5 }
            Label { x: 20; y: 94; width: 90; text: Tr.text("penthouseparty.won"); color: Ink.soft }
            Amount {
                x: 110
                y: 88
                width: 172
                text: desk.floor.wonText
                font.pixelSize: Theme.size.amount
                horizontalAlignment: Text.AlignRight
            }
            SkinableImage { x: 290; y: 90; width: 32; height: 32; address: "icons/chips" }
        }
        Item {
            visible: desk.choice > 0
            width: parent.width
            height: parent.height

            Label { x: 20; y: 16; width: 150; text: Tr.text("penthouseparty.next_floor"); opacity: desk.choice }
            Amount {
                x: 160
                y: 9
                width: 122
                text: desk.floor.nextRewardText
                font.pixelSize: 29
                horizontalAlignment: Text.AlignRight
                opacity: desk.choice
            }
            SkinableImage { x: 290; y: 10; width: 32; height: 32; address: "icons/chips"; opacity: desk.choice }
            DefaultButton {
                x: 16 - 170 * (1 - desk.choice)
                y: 60
                width: 148
                height: 66
                text: Tr.text("penthouseparty.play_on")
                costs: true
                interactable: !desk.busy
                follows: PenthouseParty.choosing
                onClicked: PenthouseParty.sendProceedRequest()
            }
            DefaultButton {
                x: 176 + 170 * (1 - desk.choice)
                y: 60
                width: 148
                height: 66
                kind: DefaultButton.Price
                text: Tr.text("penthouseparty.collect")
                interactable: !desk.busy
                follows: PenthouseParty.choosing
                onClicked: PenthouseParty.sendCollectRequest()
            }
        }
        BusyRing { visible: !desk.known && PenthouseParty.loading.state === Loading.Loading; x: 142; y: 40; width: 56; height: 56 }
        DefaultButton {
            visible: !desk.known && PenthouseParty.loading.state === Loading.Failed
            x: 40
            y: 40
            width: 260
            text: Tr.text("div.try_again")
            onClicked: PenthouseParty.loading.retry()
        }
    }
}
