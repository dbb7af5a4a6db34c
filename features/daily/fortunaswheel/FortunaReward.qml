import QtQuick
import Casino.FortunasWheel
import Casino.Ui

/// The prize waits here until it is collected.
RewardScene {
    id: scene

    title: Tr.text("fortunas-wheel.won")
    text: Tr.text("fortunas-wheel.won_text")
    picture: FortunasWheel.selected.picture
    action: Tr.text("fortunas-wheel.collect")
    follows: FortunasWheel.collecting
    onCollected: FortunasWheel.collect()
    soundFeature: FortunasWheel.name
    clickSoundAddress: "fortunaswheel/sounds/ws-ui-buttonclick"
    Component.onCompleted: {
        jukebox.playTrack("Win");
        jukebox.playTrack("CoinsRain");
    }

    RewardSpawner { rewards: FortunasWheel.openReward(); best: 0; longAmount: true }
    Jukebox {
        id: jukebox
        associatedFeature: FortunasWheel.name

        Track { name: "Win"; address: "sounds/sfx/win" }
        Track { name: "CoinsRain"; address: "daily/gift"; volume: 0.6 }
    }
}
