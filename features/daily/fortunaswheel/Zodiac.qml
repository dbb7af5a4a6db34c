import QtQuick
import Casino.Ui

/// A sign of the zodiac that comes out of the night, drifts a little, and goes back into it.
Item {
    id: zodiac

    function any(from: real, to: real): real {
        return from + Math.random() * (to - from);
    }
    function play(rest: real) {
        const angle = any(0, 2 * Math.PI);
        const way = any(25, 75);
        sign.address = "fortunaswheel/zodiac " + Math.floor(any(0, 7));
        sign.rotation = any(-20, 20);
        drift.rest = rest;
        drift.time = any(10000, 15000);
        drift.goal = Qt.point(Math.cos(angle) * way, Math.sin(angle) * way);
        drift.start();
    }

    Component.onCompleted: play(0)

    SkinableImage { id: sign; opacity: 0 }
    SequentialAnimation {
        id: drift

        property int rest
        property int time
        property point goal

        onFinished: zodiac.play(zodiac.any(0, 10000))

        PauseAnimation { duration: drift.rest }
        ParallelAnimation {
            NumberAnimation { target: sign; property: "x"; from: -70; to: drift.goal.x - 70; duration: drift.time }
            NumberAnimation { target: sign; property: "y"; from: -70; to: drift.goal.y - 70; duration: drift.time }
            SequentialAnimation {
                NumberAnimation { target: sign; property: "opacity"; to: 0.9; duration: drift.time / 2; easing.type: Easing.OutQuint }
                NumberAnimation { target: sign; property: "opacity"; to: 0; duration: drift.time / 2; easing.type: Easing.InQuad }
            }
        }
    }
}
