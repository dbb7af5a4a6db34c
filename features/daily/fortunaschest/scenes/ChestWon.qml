import QtQuick
import Casino.Ui

/// What was in the chest, for a player who had gone on before it was open.
RewardScene {
    id: scene

    needs: ["rewards"]
    title: Tr.text("fortuna.rewards")
    text: Tr.text(prizes.count > 0 ? "fortuna.title" : "fortuna.rewards_booked")
    picture: "fortunachest/icons/fortuna"
    action: Tr.text("fortuna.collect")
    onCollected: closeScene()
    onClosing: prizes.sendHome()

    RewardSpawner { id: prizes; rewards: scene.parameter.rewards }
}
