import QtQuick
import Casino.TreasureQuest
import Casino.Ui

/// What the last throw has brought.
RewardScene {
    id: scene

    property var rewards: parameter?.rewards ?? []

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

    RewardSpawner { id: cards; rewards: scene.rewards }
    Connections {
        target: TreasureQuest.collecting

        function onSucceeded() { scene.closeScene(); }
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
