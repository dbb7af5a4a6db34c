import QtQuick
import Casino.Gallery
import Casino.Ui

RewardScene {
    id: scene

    readonly property var won: parameter.rewards
        ?? [{ type: "joker", amount: "15" }, { type: "chips", amount: "2500000" }, { type: "freespins", amount: "20", extra: "20" }]

    title: parameter.title ?? Words.say("You won!")
    text: parameter.text ?? Words.say("Dino derby, first place")
    action: Words.say("Collect")
    onCollected: {
        rewards.sendHome();
        closeScene();
    }
    Component.onCompleted: if (parameter.collect) collecting.start()

    RewardSpawner {
        id: rewards
        model: RewardHelper.toRewards(scene.won)
        longAmount: true
        best: 1
    }
    Timer { id: collecting; interval: 900; onTriggered: scene.collected() }
}
