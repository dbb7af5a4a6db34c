import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The card of a chest on the way.
Column {
    id: card

    required property chapterNodeData node
    required property ChapterMap map
    property bool starting: false
    readonly property var reward: RewardHelper.of(node.stageConfigs[0]?.rewards ?? [])[0]
    readonly property bool collectable: node.hasCollectables && map.followed
    /// The stop whose chest has been tapped: it opens while the backend books.
    property int opening: -1

    signal playWanted

    width: 300
    spacing: 14
    onNodeChanged: if (!node.hasCollectables) opening = -1

    Connections {
        target: JourneyWorlds.acting
        function onFailed() {
            card.opening = -1;
        }
    }
    Item {
        width: 300
        height: 250

        Rays { visible: card.collectable; anchors.centerIn: parent; width: 380; height: 380; opacity: 0.6 }
        SkinableSkeletonGraphic {
            id: chest
            readonly property bool open: card.opening === card.node.index || card.node.isFinished
            address: "journeyworlds/chapter/chest-" + card.node.tone + (open ? " open" : "")
            anchors.horizontalCenter: parent.horizontalCenter
            y: 40
            width: 210
            height: 190
            onOpenChanged: if (open) setAnimation(0, "chest_open", false)
        }
        RewardItem {
            visible: card.node.isFinished || !card.collectable
            anchors.horizontalCenter: parent.horizontalCenter
            y: card.node.isFinished ? 0 : 96
            scale: 0.9
            reward: card.reward
        }
    }
    Paragraph {
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        text: Tr.text(card.node.done || card.node.hasCollectables ? "journey-worlds.wp_reward_reached" : "journey-worlds.wp_reward_desc")
    }
    DefaultButton {
        visible: card.collectable
        kind: DefaultButton.Primary
        width: parent.width
        height: 74
        text: Tr.text("journey-worlds.collect")
        follows: JourneyWorlds.acting
        onClicked: {
            card.opening = card.node.index;
            Sounds.playOneShot("journeyworlds/sounds/reward", AudioChannels.SFX, 1, 1, JourneyWorlds.name);
            JourneyWorlds.collectStage(card.node.index, 1);
        }
    }
}
