pragma ComponentBehavior: Bound

import QtQuick
import Casino.FishNChips
import Casino.Ui

/// One kind of fish: grey until one was caught, then it counts, and turns into what it has earned.
Item {
    id: card

    required property catchCard record
    property bool turned: false
    property real counted: 0
    readonly property int count: Math.round(counted)
    readonly property bool caught: record.amount > 0
    readonly property var rewards: RewardHelper.of(record.rewards)
    property bool showsRewards: false

    width: 194
    height: 234
    onCountChanged: if (count > 0) hop.restart()
    onTurnedChanged: if (turned && rewards.length > 0) flip.restart()

    Accessible.role: Accessible.StaticText
    Accessible.name: Tr.text("fishnchips.kind_" + (record.kind + 1)) + ": " + record.amount

    SequentialAnimation {
        running: card.caught
        PauseAnimation { duration: 1000 }
        ScriptAction { script: picture.fadeFromGrey(500) }
        NumberAnimation { target: card; property: "counted"; to: card.record.amount; duration: Math.min(card.record.amount, 15) * 200 }
    }
    SequentialAnimation {
        id: hop
        NumberAnimation { target: picture; property: "scale"; to: 1.3; duration: 120; easing.type: Easing.OutQuad }
        NumberAnimation { target: picture; property: "scale"; to: 1; duration: 80 }
    }
    SequentialAnimation {
        id: flip
        NumberAnimation { target: growth; property: "xScale"; to: 0; duration: 500; easing.type: Easing.InQuad }
        PropertyAction { target: card; property: "showsRewards"; value: true }
        NumberAnimation { target: growth; property: "xScale"; to: 1; duration: 400; easing.type: Easing.OutBack }
    }
    Card {
        anchors.fill: parent
        best: card.caught && (card.showsRewards || card.counted > 0)
        transform: Scale { id: growth; origin.x: card.width / 2 }

        Glow {
            visible: card.caught
            x: 7
            y: 4
            width: 180
            height: 170
            color: card.showsRewards ? Theme.color.glowValue : Theme.color.art
            opacity: 0.7
        }
        Item {
            anchors.fill: parent
            visible: !card.showsRewards

            GreyEffect {
                id: picture
                x: 32
                y: 24
                width: 130
                height: 130
                address: "fishnchips/images/fishes/fish-" + (card.record.kind + 1)
                greyAmount: 1
                opacity: card.caught ? 1 : 0.5
            }
            Amount {
                y: 160
                width: parent.width
                text: card.count + "x"
                color: card.caught ? Ink.value : Ink.soft
                font.pixelSize: Theme.size.amount
                horizontalAlignment: Text.AlignHCenter
            }
            Label {
                y: 198
                width: parent.width
                text: Tr.text("fishnchips.kind_" + (card.record.kind + 1))
                color: Ink.soft
                font.pixelSize: Theme.size.small
                horizontalAlignment: Text.AlignHCenter
            }
        }
        Column {
            visible: card.showsRewards
            anchors.centerIn: parent
            width: parent.width - 20
            spacing: 2

            Repeater {
                model: card.rewards.slice(0, 3)

                Column {
                    id: row

                    required property var modelData
                    readonly property bool alone: card.rewards.length === 1

                    width: parent?.width ?? 0

                    RewardPicture {
                        anchors.horizontalCenter: parent.horizontalCenter
                        width: row.alone ? 104 : card.rewards.length === 2 ? 68 : 42
                        height: width
                        reward: row.modelData
                        counted: true
                    }
                    Amount {
                        width: parent.width
                        text: row.modelData.amountText
                        font.pixelSize: card.rewards.length < 3 ? Theme.size.amount : Theme.size.title
                        horizontalAlignment: Text.AlignHCenter
                    }
                    Label {
                        visible: row.alone
                        width: parent.width
                        text: row.modelData.amountText ? row.modelData.countedName : row.modelData.name
                        color: Ink.soft
                        horizontalAlignment: Text.AlignHCenter
                    }
                }
            }
        }
    }
}
