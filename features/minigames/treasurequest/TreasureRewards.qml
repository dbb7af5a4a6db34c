import QtQuick
import Casino.TreasureQuest
import Casino.Ui

/// What the last throw has brought.
RewardScene {
    id: scene

    property var rewards: parameter?.rewards ?? []

    function leave() {
        TreasureQuest.leave();
    }

    needs: ["rewards", "type"]
    title: Tr.text("treasurequest.found")
    picture: "treasurequest/die 0"
    action: Tr.text("treasurequest.collect")
    follows: TreasureQuest.collecting
    onCollected: TreasureQuest.collectRewards()
    Component.onCompleted: {
        if (cards.count === 0) {
            closeScene();
            return;
        }
        jukebox.playTrack("TreasureWinReward");
        jukebox.playTrack("wush");
    }

    RewardSpawner {
        id: cards
        rewards: scene.rewards
        // Some are greater than their card, and rise out of it.
        onItemAdded: (index, item) => {
            const card = item as RewardItem;
            card.picture.transformOrigin = Item.Bottom;
            card.picture.scale = card.reward.key.includes("booster") ? 1.1 : card.reward.key === "leaguepoints" ? 1.5 : 1;
        }
    }
    Connections {
        target: TreasureQuest.collecting

        // A part of them may be paid already.
        function onFailed() {
            scene.rewards = TreasureQuest.data.waitingRewards;
            if (cards.count === 0)
                scene.closeScene();
        }
    }
    Jukebox {
        id: jukebox
        associatedFeature: TreasureQuest.name
        Track { name: "TreasureWinReward"; address: "treasurequest/Audio/Layers/TreasureWinReward" }
        Track { name: "wush"; address: "treasurequest/Audio/Layers/wush" }
    }
}
