import QtQuick
import Casino.HighrollerDuel
import Casino.Ui

/// The duel is won: one tap, and the chips rain down.
RewardScene {
    id: scene

    seeThrough: true
    title: Tr.text("highrollerduel.won")
    text: Tr.text("highrollerduel.won_text")
    picture: "highrollerduel/images/win_duels/drv_rank1"
    action: Tr.text("highrollerduel.collect")
    busy: HighrollerDuel.busy
    onCollected: {
        if (!HighrollerDuel.collect()) {
            canLeave = true;
            return;
        }
        taken = true;
        rain.play();
        falling.play();
    }
    Component.onCompleted: win.play()

    PrizeCard {
        best: true
        icon: "icons/chips"
        amount: Format.toChipString(Math.floor(Number(scene.parameter.chips)) || 0)
        label: Tr.text("highrollerduel.bonus")
    }
    PrizeCard {
        y: 20
        icon: "icons/loyalty"
        amount: String(scene.parameter.loyalty ?? "")
        label: Tr.text("rewards.loyaltypoints", {count: scene.parameter.loyalty ?? ""})
    }

    data: [
        ParticleFlight {
            id: rain
            z: 2
            width: scene.width
            height: scene.height
            mode: ParticleFlight.Falling
            pictures: ["icons/chips", "icons/chips", "icons/star"]
            size: 64
            spawnCount: 60
            interval: 14
            shortest: 700
            longest: 1300
            onCompleted: scene.closeScene()
        },
        SkinableAudioInjector { id: win; address: "highrollerduel/sounds/win"; feature: "highrollerduel" },
        SkinableAudioInjector { id: falling; address: "highrollerduel/sounds/big_chip_fall"; feature: "highrollerduel" }
    ]
}
