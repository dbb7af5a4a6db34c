import QtQuick
import Casino.Ui

/// The bot at its lever. It dozes, pulls again and again while it plays, and hops at a win.
Item {
    id: bot

    property bool awake: false
    property bool winning: false
    readonly property string pose: !awake ? "asleep" : winning ? "hops" : pull.pulling ? "pulls" : "ready"

    width: 370
    height: 450

    SkinableImage {
        id: figure
        address: "spinbot/bot " + bot.pose
        transformOrigin: Item.Bottom
    }
    SkinableImage {
        id: dream
        visible: !bot.awake
        x: 296
        y: 0
        address: "spinbot/dream"

        SequentialAnimation {
            running: dream.visible
            loops: Animation.Infinite
            ParallelAnimation {
                YAnimator { target: dream; from: 30; to: -10; duration: 2600; easing.type: Easing.OutSine }
                SequentialAnimation {
                    OpacityAnimator { target: dream; from: 0; to: 1; duration: 700 }
                    PauseAnimation { duration: 1000 }
                    OpacityAnimator { target: dream; to: 0; duration: 900 }
                }
            }
        }
    }
    SequentialAnimation {
        id: pull

        property bool pulling: false

        running: bot.awake && !bot.winning
        loops: Animation.Infinite
        PauseAnimation { duration: 1500 }
        PropertyAction { target: pull; property: "pulling"; value: true }
        PauseAnimation { duration: 420 }
        PropertyAction { target: pull; property: "pulling"; value: false }
    }
    SequentialAnimation {
        running: bot.winning
        loops: 3
        YAnimator { target: figure; from: 0; to: -34; duration: 260; easing.type: Easing.OutQuad }
        YAnimator { target: figure; from: -34; to: 0; duration: 260; easing.type: Easing.InQuad }
    }
    // The bot breathes in its sleep.
    SequentialAnimation {
        running: !bot.awake
        loops: Animation.Infinite
        onRunningChanged: if (!running) figure.scale = 1
        ScaleAnimator { target: figure; from: 1; to: 1.015; duration: 1500; easing.type: Easing.InOutSine }
        ScaleAnimator { target: figure; from: 1.015; to: 1; duration: 1500; easing.type: Easing.InOutSine }
    }
}
