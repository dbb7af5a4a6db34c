pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The card of the great chest: three chests, and how many stars each costs.
Column {
    id: card

    required property chapterNodeData node
    required property ChapterMap map
    property bool starting: false
    readonly property chapterData chapter: map.chapter
    readonly property int bonus: chapter.includedPlusBonus

    signal playWanted

    width: 300
    spacing: 14

    Headline {
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        text: Tr.text("journey-worlds.chapter_reward_stage" + Math.min(3, card.node.stageAmountAchieved))
    }
    Item {
        width: 300
        height: 150

        Glow { anchors.centerIn: parent; width: 320; height: 220; color: Theme.color.glowValue; opacity: 0.6 }
        SkinableImage {
            anchors.centerIn: parent
            address: "journeyworlds/chapter/rewards/visual-chest-" + Math.min(3, card.node.stageAmountAchieved)
            width: 180
            height: 166
        }
    }
    Repeater {
        model: card.node.stageConfigs.length

        Plate {
            id: row

            required property int index
            readonly property journeyStageConfig chest: card.node.stageConfigs[index]
            readonly property bool withBonus: index === 2 && card.bonus > 0

            look: chest.isAchieved ? "chosen" : "row"
            width: 300
            height: 56

            SkinableImage {
                address: "journeyworlds/chapter/great-chest-" + (row.index + 1) + "-" + (row.chest.isCollected ? "opened" : "unchained")
                x: 8
                y: 4
                width: 50
                height: 48
            }
            Amount {
                x: 68
                width: 118
                height: 56
                verticalAlignment: Text.AlignVCenter
                text: RewardHelper.of(row.chest.rewards)[0]?.amountShort ?? ""
            }
            Badge { text: row.withBonus ? "+" + card.bonus + " %" : ""; kind: Badge.Rank; x: 150; y: -6 }
            Tick { visible: row.chest.isCollected; x: 258; y: 12 }
            SkinableImage {
                visible: !row.chest.isCollected
                address: "journeyworlds/general/star-full"
                x: 206
                y: 13
                width: 30
                height: 30
            }
            Caption {
                visible: !row.chest.isCollected
                x: 238
                width: 54
                height: 56
                text: JourneyTools.goalOf(card.node, row.index)
                size: 22
                color: Ink.main
            }
        }
    }
    ProgressBar {
        width: parent.width
        height: 22
        progress: card.chapter.starAmountTotal > 0 ? card.chapter.starAmountCollected / card.chapter.starAmountTotal : 0
    }
    Paragraph {
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Theme.size.small
        text: Tr.text("journey-worlds.chapter_reward_stage" + Math.min(3, card.node.stageAmountAchieved) + "_desc")
    }
}
