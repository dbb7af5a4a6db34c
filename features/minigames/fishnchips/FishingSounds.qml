import QtQuick
import Casino.FishNChips
import Casino.Ui

/// Everything that is heard of the fishing. Its own switch silences it all.
Jukebox {
    id: sounds

    readonly property bool on: !FishNChips.audio.muted

    function play(name: string) {
        if (on)
            playTrack(name);
    }
    function eat() {
        play(["PredatorEat", "PredatorEat1", "PredatorEat2"][Math.floor(Math.random() * 3)]);
    }

    associatedFeature: FishNChips.name
    onOnChanged: if (!on) fadeAllOut(0)

    Track { name: "CastRod"; address: "fishnchips/sounds/cast-rod" }
    Track { name: "Splash"; address: "fishnchips/sounds/splash" }
    Track { name: "Waves"; address: "fishnchips/sounds/waves"; volume: 0.6 }
    Track { name: "UnderWater"; address: "fishnchips/sounds/under-water"; volume: 0.6 }
    Track { name: "FishBite"; address: "fishnchips/sounds/fish-bite" }
    Track { name: "FishHooked"; address: "fishnchips/sounds/fish-hooked" }
    Track { name: "SuspenseShort"; address: "fishnchips/sounds/suspense" }
    Track { name: "PredatorEat"; address: "fishnchips/sounds/predator-eat-0" }
    Track { name: "PredatorEat1"; address: "fishnchips/sounds/predator-eat-1" }
    Track { name: "PredatorEat2"; address: "fishnchips/sounds/predator-eat-2" }
    Track { name: "Seagulls"; address: "fishnchips/sounds/seagulls" }
    Track { name: "ReelInFinished"; address: "fishnchips/sounds/reel-in-finished" }
    Track { name: "NetSwooshAlternate"; address: "fishnchips/sounds/net-in" }
    Track { name: "FishInNet"; address: "fishnchips/sounds/fish-in-net" }
    Track { name: "NetSwooshOut"; address: "fishnchips/sounds/net-out" }
    Track { name: "FishermanWin"; address: "fishnchips/sounds/fisherman-win" }
    Track { name: "RewardCollected"; address: "fishnchips/sounds/reward-collected" }
    Track { name: "Swap"; address: "fishnchips/sounds/swap" }
    Track { name: "RodLevelUp"; address: "fishnchips/sounds/rod-level-up" }
}
