import QtQuick
import Casino.Ui

RewardScene {
    id: scene

    needs: ["reward"]
    title: Tr.text("address.thanks")
    text: Tr.text("address.saved")
    picture: "address/gift"
    action: Tr.text("address.collect")
    onCollected: {
        busy = true;
        prize.sendHome();
        rain.play();
    }
    Component.onCompleted: if (prize.count === 0) closeScene()

    RewardSpawner { id: prize; rewards: scene.parameter.reward; longAmount: true; best: 0 }
    ParticleFlight {
        id: rain
        parent: scene
        width: scene.width
        height: scene.height
        mode: ParticleFlight.Falling
        pictures: ["icons/chips"]
        size: 64
        spawnCount: 40
        interval: 15
        shortest: 700
        longest: 1100
        onCompleted: scene.closeScene()
    }
}
