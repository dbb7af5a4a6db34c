pragma ComponentBehavior: Bound

import QtQuick
import Casino.FishNChips
import Casino.Ui

/// The catch on the jetty: it is counted, turns into rewards, and is collected.
FeatureScene {
    id: scene

    /// 0: it is counted; 1: the rewards are shown; 2: they are the player's.
    property int step: 0
    /// As they were when it opened: what is collected is gone for the backend.
    property var cards: []
    property int roundTotal

    title: Tr.text(step === 0 ? "fishnchips.catch" : "fishnchips.catch_rewards")
    backdrop: "fishnchips/jetty"
    needed: 1060
    exitAnimation: ParallelAnimation {
        YAnimator { target: scene; to: scene.height; duration: 500; easing.type: Easing.InQuad }
        OpacityAnimator { target: scene; to: 0; duration: 500; easing.type: Easing.InQuad }
    }
    header: FishPurse { anchors.verticalCenter: parent.verticalCenter; roundTotal: scene.roundTotal }
    world: [
        Repeater {
            model: scene.cards

            CatchCardView {
                required property int index
                required property var modelData

                x: 640 + (index % 5 - 2) * 206 - width / 2
                y: 104 + Math.floor(index / 5) * 246
                record: modelData
                turned: scene.step !== 0
            }
        },
        DefaultButton {
            id: next
            anchors.horizontalCenter: parent.horizontalCenter
            y: 612
            width: Math.max(340, implicitWidth)
            hero: true
            text: Tr.text(["fishnchips.show_rewards", "fishnchips.collect", "fishnchips.back_to_sea"][scene.step])
            follows: FishNChips.collecting
            onClicked: {
                if (scene.step === 0) {
                    sounds.play("Swap");
                    scene.step = 1;
                } else if (scene.step === 1) {
                    FishNChips.collect();
                } else {
                    scene.finishVisit();
                }
            }
        },
        ParticleFlight {
            id: fountain
            anchors.fill: parent
            mode: ParticleFlight.Fountain
            points: [Qt.point(640, 640)]
            pictures: ["icons/chips"]
            reach: Qt.size(900, 560)
            spawnCount: 36
            interval: 30
            size: 54
        }
    ]
    Component.onCompleted: {
        cards = FishNChips.catchCards;
        roundTotal = FishNChips.fishRoundTotal;
        FishNChips.lookUp();
    }

    FishingSounds { id: sounds }
    Connections {
        target: FishNChips.collecting
        function onSucceeded() {
            scene.step = 2;
            fountain.play();
            sounds.play("FishermanWin");
            sounds.play("RewardCollected");
        }
    }
}
