pragma ComponentBehavior: Bound

import QtQuick
import Casino.PlusCalendar
import Casino.Ui

/// A day's gifts: the free ones, and beside them those of the pass to leaf through.
PopupScene {
    id: scene

    readonly property int stage: parameter.stage ?? 0
    readonly property bool isMissedReward: parameter.isMissedReward ?? false
    readonly property goalLeaf day: PlusCalendar.leaf(stage)
    /// The great one at the end belongs to no day.
    readonly property bool isGift: day.form === GoalForm.Gift
    readonly property var free: RewardHelper.of(day.free)
    readonly property var plus: RewardHelper.of(day.plus)
    property int plusIndex: 0

    needs: ["stage"]
    panelWidth: isMissedReward ? 480 : 720
    // A missed gift may have been collected beside a game while this waited for the lobby.
    Component.onCompleted: if (!day.number || (isMissedReward && day.plusTaken)) closeScene()

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: Theme.space.card

        Plate {
            visible: !scene.isMissedReward
            look: "card"
            width: 328
            height: 330

            Headline {
                x: 14
                y: 12
                width: parent.width - 28
                text: Tr.text(PlusCalendar.key("free"))
                horizontalAlignment: Text.AlignHCenter
            }
            RewardGrid {
                x: 18
                y: 54
                width: parent.width - 36
                height: 258
                most: 2
                widest: 220
                rewards: scene.free
            }
        }
        Plate {
            look: "best"
            width: 328
            height: scene.isMissedReward ? gift.height + 40 : 330

            Headline {
                visible: !scene.isMissedReward
                x: 14
                y: 12
                width: parent.width - 28
                text: Tr.text(PlusCalendar.key(scene.isGift ? "pass" : "pass_day"), {number: scene.stage})
                color: Ink.value
                horizontalAlignment: Text.AlignHCenter
            }
            RewardTile {
                id: gift
                visible: scene.plus.length > 0
                x: 74
                y: scene.isMissedReward ? 20 : 56
                width: 180
                height: 196
                reward: scene.plus[scene.plusIndex]
                opacity: PlusCalendar.ownsPass ? 1 : 0.88
            }
            IconButton {
                visible: scene.plus.length > 1
                x: 12
                y: gift.y + 70
                glyph: "back"
                name: Tr.text(PlusCalendar.key("previous"))
                onClicked: scene.plusIndex = (scene.plusIndex + scene.plus.length - 1) % scene.plus.length
            }
            IconButton {
                visible: scene.plus.length > 1
                x: parent.width - width - 12
                y: gift.y + 70
                glyph: "next"
                name: Tr.text(PlusCalendar.key("next"))
                onClicked: scene.plusIndex = (scene.plusIndex + 1) % scene.plus.length
            }
            SkinableImage { visible: !PlusCalendar.ownsPass; x: 208; y: 50; width: 52; height: 52; address: "icons/lock" }
            Tick { visible: PlusCalendar.ownsPass && !scene.isMissedReward; x: 214; y: 52; width: 44; height: 44 }
            DefaultButton {
                visible: !PlusCalendar.ownsPass && !scene.isMissedReward
                x: 40
                y: 262
                width: parent.width - 80
                kind: DefaultButton.Price
                costs: false
                text: Tr.text(PlusCalendar.key("get_pass"))
                onClicked: PlusCalendar.showPlusScene()
            }
        }
    }
}
