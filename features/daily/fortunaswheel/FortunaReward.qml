import QtQuick
import Casino.FortunasWheel
import Casino.Ui

/// The prize waits here until it is collected; it can be left once that has failed.
RewardScene {
    id: scene

    title: Tr.text("fortunas-wheel.won")
    text: Tr.text("fortunas-wheel.won_text")
    picture: FortunasWheel.selected.picture
    action: Tr.text("fortunas-wheel.collect")
    follows: FortunasWheel.collecting
    onCollected: FortunasWheel.collect()
    Component.onCompleted: {
        FortunasWheel.adoptClicks(scene);
        jukebox.playTrack("Win");
        jukebox.playTrack("CoinsRain");
    }

    RewardSpawner { rewards: FortunasWheel.openReward(); best: 0; longAmount: true }
    CloseButton { id: leave; parent: scene; visible: false; x: scene.width - width - Theme.space.edge - Stage.notch; y: 12 }
    Jukebox {
        id: jukebox
        associatedFeature: FortunasWheel.name
        mute: !FortunasWheel.soundEnabled

        Track { name: "Win"; address: "sounds/sfx/win" }
        Track { name: "CoinsRain"; address: "daily/gift"; volume: 0.6 }
    }
    Connections {
        target: FortunasWheel.collecting

        function onSucceeded() { scene.closeScene(); }
        function onFailed() { leave.visible = true; }
    }
}
