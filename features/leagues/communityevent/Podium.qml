pragma ComponentBehavior: Bound

import QtQuick
import Casino.CommunityEvent
import Casino.Ui

/// Three steps that the player's own share can reach. His picture stands on the last one.
Item {
    id: podium

    readonly property var names: ["bronze", "silver", "gold"]
    readonly property int stage: CommunityEvent.stage
    /// Its steps are dark in every skin.
    readonly property var ink: Theme.inkOn("well")

    width: 580
    height: 340

    Repeater {
        model: RecordModel { records: CommunityEvent.stages }

        Item {
            id: step

            required property communityStage record
            required property int index
            readonly property real high: 170 + index * 40
            readonly property bool reached: podium.stage > index

            x: index * 196
            y: podium.height - high
            width: 184
            height: high
            Accessible.role: Accessible.StaticText
            Accessible.name: Tr.text(`communityevent.${podium.names[index]}_reward`) + ", " + words.text

            RewardWords { id: words; reward: RewardHelper.of(step.record.rewards)[0] }
            SkinableImage { x: 46; y: -80; width: 92; height: 92; address: "communityevent/images/ico_" + podium.names[step.index] }
            SkinableImage { address: "communityevent/podium " + podium.names[step.index] }
            Tick { visible: step.reached; x: step.width - 30; y: -6; width: 34; height: 34 }
            Amount {
                x: 14
                y: 30
                width: parent.width - 28
                text: words.amount
                color: podium.ink.value
                font.pixelSize: Theme.size.amount
                horizontalAlignment: Text.AlignHCenter
            }
            Label {
                x: 14
                y: 68
                width: parent.width - 28
                text: words.name
                color: podium.ink.soft
                wrapMode: Text.NoWrap
                horizontalAlignment: Text.AlignHCenter
            }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                y: step.height - 58
                spacing: 8

                SkinableImage { width: 38; height: 38; address: CommunityEvent.currencyPicture }
                Headline {
                    height: 38
                    text: step.record.paidInAmount
                    color: podium.ink.main
                    font.pixelSize: Theme.size.title
                    verticalAlignment: Text.AlignVCenter
                }
            }
        }
    }
    Item {
        readonly property int place: Math.min(3, podium.stage) - 1

        x: place < 0 ? -44 : place * 196 + 28
        y: place < 0 ? podium.height - 8 : podium.height - 170 - place * 40
        Behavior on x { NumberAnimation { duration: 500; easing.type: Easing.InOutQuad } }
        Behavior on y { NumberAnimation { duration: 500; easing.type: Easing.OutBack } }

        Glow { x: -60; y: -120; width: 120; height: 130; color: Theme.color.glowValue; opacity: 0.7 }
        AvatarDisc { x: -32; y: -70; width: 64; own: true }
    }
}
