import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// One stage of a task: its goal and how near it is, or what it has brought.
Item {
    id: view

    required property chapterNodeData node
    required property int stage
    property bool live: true
    property bool roomy: true
    readonly property journeyStageConfig config: node.stageConfigs[stage]
    readonly property var rewards: RewardHelper.of(config.rewards)
    readonly property var reward: rewards[0]
    readonly property bool locked: node.stageAmountAchieved < stage
    readonly property bool collectable: config.isCollectable && live

    Caption {
        width: parent.width
        y: 6
        height: 26
        text: Tr.text("journey-worlds.stage_of", {number: view.stage + 1, count: view.node.stageConfigs.length})
        family: Theme.font.text
        size: Theme.size.small
        color: Ink.quiet
    }
    Rays { visible: view.collectable; anchors.centerIn: picture; width: 190; height: 190; opacity: 0.7 }
    Glow { anchors.centerIn: picture; width: 170; height: 130; color: Theme.color.art; opacity: 0.55 }
    SkinableImage {
        id: picture
        anchors.horizontalCenter: parent.horizontalCenter
        y: view.roomy ? 34 : 28
        width: view.roomy ? 84 : 54
        height: width
        address: view.reward ? JourneyTools.rewardImage(view.reward.key, view.reward.image, view.node) : "journeyworlds/general/star-full"
        opacity: view.locked ? 0.5 : 1
    }
    Amount {
        visible: view.config.isAchieved
        anchors.horizontalCenter: parent.horizontalCenter
        y: view.roomy ? 112 : 76
        width: 180
        horizontalAlignment: Text.AlignHCenter
        text: view.rewards.map(reward => reward.key === "journey4nodeunlock" ? reward.name : reward.amountPlain || reward.name).join(" + ")
        font.pixelSize: Theme.size.title
        fontSizeMode: Text.HorizontalFit
    }
    SkinableImage {
        visible: view.locked
        address: "icons/lock"
        x: view.width / 2 + 18
        y: picture.y + picture.height - 34
        width: 36
        height: 36
    }
    Tick { visible: view.config.isCollected; x: view.width / 2 + 24; y: picture.y + picture.height - 34 }
    DefaultButton {
        visible: view.collectable
        kind: DefaultButton.Done
        width: 200
        height: 46
        x: (parent.width - width) / 2
        y: view.height - 66
        text: Tr.text("journey-worlds.collect")
        follows: JourneyWorlds.acting
        onClicked: {
            Sounds.playOneShot("journeyworlds/sounds/collect", AudioChannels.SFX, 1, 1, JourneyWorlds.name);
            JourneyWorlds.collectStage(view.node.index, view.config.stageNumber);
        }
    }
    Item {
        visible: !view.config.isAchieved
        x: 18
        y: view.height - 80
        width: view.width - 36

        Label {
            y: Math.min(0, (height - contentHeight) / 2) // clear of the bar
            width: parent.width - amount.width - 10
            height: 30
            text: Tr.text(view.node.stageKey(view.stage), view.node.stageWords(view.stage))
            font.pixelSize: Theme.size.small
            fontSizeMode: Text.Fit
            minimumPixelSize: 11
            verticalAlignment: Text.AlignVCenter
        }
        Caption {
            id: amount
            x: parent.width - width
            height: 30
            width: Math.min(implicitWidth, 130)
            text: JourneyTools.progressText(view.node, view.stage)
            size: 20
            color: Ink.value
        }
        ProgressBar { y: 34; width: parent.width; height: 20; progress: JourneyTools.progressOf(view.node, view.stage) }
    }
}
