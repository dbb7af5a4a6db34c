pragma ComponentBehavior: Bound

import QtQuick
import Casino.GemChase
import Casino.Racing
import Casino.Ui

/// The glowing maze with its gems, and those who run through it.
Item {
    id: maze

    property bool lively: false
    property int pings: 0

    FrameAnimation {
        running: GemChase.track.running && maze.visible
        onTriggered: GemChase.track.advance(frameTime)
    }
    // The two halves light up in turn.
    SkinableImage { id: left; x: 10; y: 130; address: "zuduziraziv/light left" }
    SkinableImage { id: right; x: 210; y: 130; address: "zuduziraziv/light right"; opacity: 0 }
    SequentialAnimation {
        running: maze.lively
        loops: Animation.Infinite

        ParallelAnimation {
            OpacityAnimator { target: left; from: 1; to: 0; duration: 2000 }
            OpacityAnimator { target: right; from: 0; to: 1; duration: 2000 }
        }
        PauseAnimation { duration: 3000 }
        ParallelAnimation {
            OpacityAnimator { target: left; from: 0; to: 1; duration: 2000 }
            OpacityAnimator { target: right; from: 1; to: 0; duration: 2000 }
        }
        PauseAnimation { duration: 3000 }
    }
    Repeater {
        model: GemChase.track.gems

        SkinableImage {
            id: gem

            required property var modelData
            readonly property bool shown: modelData.shown

            x: modelData.x - width / 2
            y: modelData.y - height / 2
            width: modelData.marked ? 46 : 36
            height: width
            address: "zuduziraziv/gem " + (modelData.marked ? "own" : modelData.right ? "right" : "left")
            visible: shown
            onShownChanged: if (shown) drop.restart()

            ParallelAnimation {
                id: drop
                OpacityAnimator { target: gem; from: 0; to: 1; duration: 500 }
                ScaleAnimator { target: gem; from: 3; to: 1; duration: 500; easing.type: Easing.OutQuad }
                YAnimator {
                    target: gem
                    from: gem.modelData.y - gem.height / 2 - 20
                    to: gem.modelData.y - gem.height / 2
                    duration: 500
                    easing.type: Easing.OutQuad
                }
            }
        }
    }
    Repeater {
        model: GemChase.track

        Item {
            id: figure

            required property var runner
            readonly property real size: runner.own ? 58 : 46

            x: runner.x
            y: runner.y
            z: runner.frozen ? 3 : runner.own ? 2 : 1

            SkinableImage {
                x: -width / 2
                y: -height / 2
                width: figure.size * 2.2
                height: width
                address: figure.runner.own ? "zuduziraziv/aura own" : "zuduziraziv/aura"
            }
            Item {
                id: holder
                width: 1
                height: 1

                RaceDriver {
                    x: -width / 2
                    y: -height / 2
                    width: figure.size
                    userId: figure.runner.userId
                    own: figure.runner.own
                    opacity: figure.runner.frozen ? 0.35 : 1
                    Behavior on opacity { NumberAnimation { duration: 600 } }
                }
                RotationAnimator {
                    target: holder
                    running: figure.runner.frozen
                    from: 0
                    to: 720
                    duration: 900
                    easing.type: Easing.OutBack
                }
            }
            SkinableImage { visible: figure.runner.frozen; x: -34; y: -34; address: "zuduziraziv/ice" }
            SkinableImage {
                id: snore
                visible: figure.runner.frozen
                x: Math.max(-62, 8 - figure.x) // also beside the left wall it stays in the panel
                y: -66
                address: "zuduziraziv/snore"

                SequentialAnimation {
                    running: snore.visible
                    loops: Animation.Infinite
                    OpacityAnimator { target: snore; from: 0.2; to: 1; duration: 700 }
                    OpacityAnimator { target: snore; from: 1; to: 0.2; duration: 700 }
                }
            }
            GemBar { visible: !figure.runner.frozen; x: -width / 2; y: figure.size / 2 - 6; level: figure.runner.level }
        }
    }
    Connections {
        target: GemChase.track
        function onGemCollected(own) {
            if (!maze.lively || ping.running)
                return;
            maze.pings = (maze.pings + 1) % 5;
            ping.restart();
        }
    }
    Timer { id: ping; interval: 60; onTriggered: sound.play() }
    SkinableAudioInjector { id: sound; address: "zuduziraziv/sounds/ping" + (maze.pings + 1); feature: "gem-chase" }
}
