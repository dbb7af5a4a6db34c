pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// A wobbling stack of chips. New ones drop onto it, and the leader's sparkles.
Item {
    id: stack

    property string color: "blue"
    /// How many chips there are to be. It never shrinks within a round.
    property int chips: 0
    property bool sparkles: false
    readonly property int count: model.count
    readonly property real step: 13.5

    signal chipLanded

    function add(delay: int) {
        model.append({wobble: Math.round(Math.random() * 9 - 4.5), delay: delay});
    }
    function clear() {
        model.clear();
    }
    /// What was there before the player looked doesn't fall.
    function initialize(count: int) {
        clear();
        while (model.count < count)
            add(-1);
    }

    width: 104
    height: 420
    onChipsChanged: {
        for (let i = 0; model.count < chips; ++i)
            add(i * 150);
    }
    Component.onCompleted: initialize(chips)

    ListModel { id: model }
    Repeater {
        model: model

        SkinableImage {
            id: chip

            required property int index
            required property int wobble
            required property int delay
            readonly property real place: stack.height - height - index * stack.step

            x: (stack.width - width) / 2 + wobble
            y: place
            width: 92
            height: 46
            address: "highrollerduel/chip " + stack.color
            opacity: delay < 0 ? 1 : 0

            SequentialAnimation {
                running: chip.delay >= 0

                PauseAnimation { duration: Math.max(0, chip.delay) }
                ParallelAnimation {
                    NumberAnimation { target: chip; property: "opacity"; from: 0; to: 1; duration: 180 }
                    NumberAnimation { target: chip; property: "y"; from: -40; to: chip.place; duration: 420; easing.type: Easing.InQuad }
                    NumberAnimation { target: chip; property: "rotation"; from: chip.wobble * 5; to: 0; duration: 420 }
                }
                ScriptAction { script: stack.chipLanded() }
            }
        }
    }
    Repeater {
        model: stack.sparkles ? 5 : 0

        SkinableImage {
            id: spark

            required property int index

            x: [-14, 88, 6, 96, -4][index]
            y: stack.height - 30 - (stack.count * stack.step + 20) * [0.95, 0.8, 0.55, 0.4, 0.2][index]
            address: "highrollerduel/spark"
            opacity: 0

            SequentialAnimation {
                running: true
                loops: Animation.Infinite

                PauseAnimation { duration: 260 * spark.index }
                OpacityAnimator { target: spark; from: 0; to: 1; duration: 260 }
                OpacityAnimator { target: spark; from: 1; to: 0; duration: 420 }
                PauseAnimation { duration: 900 }
            }
        }
    }
}
