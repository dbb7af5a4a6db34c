import QtQuick
import Casino.Ui

/// Flies about in the drum: off the wall at the angle at which it came, which on a circle is always the same step.
SkinableImage {
    id: ball

    required property int index
    property bool lively: true
    readonly property real reach: 103 // clear of the light on the glass
    readonly property real step: 1.7 + (index * 0.37) % 1.6
    property real turn: index * 2.4
    readonly property point goal: Qt.point(190 + Math.cos(turn) * reach - width / 2, 368 + Math.sin(turn) * reach - width / 2)

    function bounce() {
        turn += step;
        way.restart();
        size.to = 0.72 + Math.random() * 0.28;
        size.restart();
    }

    width: 52
    x: 190 + Math.cos(index * 1.9) * reach * ((index % 3) + 1) / 3.2 - width / 2
    y: 368 + Math.sin(index * 1.9) * reach * ((index % 3) + 1) / 3.2 - width / 2
    height: width
    address: "blitzbingo/drum ball " + index
    rotation: (index * 47) % 100 - 50
    onLivelyChanged: if (lively) bounce()
    Component.onCompleted: if (lively) bounce()

    ParallelAnimation {
        id: way
        onFinished: if (ball.lively) ball.bounce()
        XAnimator { target: ball; to: ball.goal.x; duration: 900 + ball.index * 60 }
        YAnimator { target: ball; to: ball.goal.y; duration: 900 + ball.index * 60 }
        RotationAnimator { target: ball; to: ball.rotation + 140; duration: 900 + ball.index * 60 }
    }
    ScaleAnimator { id: size; target: ball; duration: 500 }
}
