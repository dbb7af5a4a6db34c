pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// The dice drop into the cup, it rattles, and they tumble out on their arcs, hover and are gone.
Item {
    id: stage

    property var faces: [0, 0]
    /// How far the dice have flown, from 0 to 1.
    property real flight: 0
    property real hover: 0
    /// How far they have fallen into the cup.
    property real drop: 0
    /// The dice shrink away at the end.
    property real size: 1

    signal finished
    signal sounded(string name)

    function play(rolled: var) {
        faces = rolled;
        flight = 0;
        hover = 0;
        drop = 0;
        size = 1;
        show.restart();
    }
    /// On a curve bent by one point.
    function along(a: real, b: real, c: real): real {
        const t = flight, s = 1 - t;
        return s * s * a + 2 * s * t * b + t * t * c;
    }

    width: 1280
    height: 720
    visible: show.running

    component Flying: DieFace {
        required property real middle
        required property real bend
        required property real goal
        required property real turn
        x: stage.along(620, bend, goal) - 50
        y: stage.along(250, 40, 330) - 50 + 8 * Math.sin(stage.hover * Math.PI * 4 + middle)
        scale: (0.5 + 1.1 * stage.flight) * stage.size
        rotation: turn * (1 - stage.flight)
        visible: stage.flight > 0
    }

    Rectangle { id: cover; x: -200; y: -300; width: 1680; height: 1020; color: AssetManager.color("treasurequest/palette/dim") }
    Repeater {
        model: 2

        DieFace {
            required property int index

            x: 560 + index * 64
            y: -110 - index * 70 * (1 - stage.drop) + 360 * stage.drop
            value: 3 + index * 2
            rotation: index ? 30 : -20
            visible: stage.drop < 1
        }
    }
    SkinableImage { id: cup; x: 510; y: 210; address: "treasurequest/cup" }
    Flying { value: stage.faces[0]; middle: 0; bend: 430; goal: 520; turn: -540 }
    Flying { value: stage.faces[1]; middle: 2; bend: 860; goal: 760; turn: 620 }

    SequentialAnimation {
        id: show
        onFinished: stage.finished()

        ParallelAnimation {
            NumberAnimation { target: cover; property: "opacity"; from: 0; to: 1; duration: 240 }
            NumberAnimation { target: cup; property: "opacity"; from: 0; to: 1; duration: 200 }
            NumberAnimation { target: cup; property: "scale"; from: 0.6; to: 1; duration: 280; easing.type: Easing.OutBack }
            PropertyAction { target: cup; property: "rotation"; value: 0 }
        }
        NumberAnimation { target: stage; property: "drop"; from: 0; to: 1; duration: 380; easing.type: Easing.InQuad }
        ScriptAction { script: stage.sounded("dice_to_cup") }
        PauseAnimation { duration: 140 }
        ScriptAction { script: stage.sounded("dice_shake") }
        SequentialAnimation {
            loops: 4
            ParallelAnimation {
                NumberAnimation { target: cup; property: "rotation"; to: 20; duration: 75; easing.type: Easing.InOutQuad }
                NumberAnimation { target: cup; property: "y"; to: 186; duration: 75 }
            }
            ParallelAnimation {
                NumberAnimation { target: cup; property: "rotation"; to: -18; duration: 75; easing.type: Easing.InOutQuad }
                NumberAnimation { target: cup; property: "y"; to: 210; duration: 75 }
            }
        }
        NumberAnimation { target: cup; property: "rotation"; to: 112; duration: 200; easing.type: Easing.InBack }
        ScriptAction { script: stage.sounded("dice_throw") }
        ParallelAnimation {
            NumberAnimation { target: stage; property: "flight"; from: 0.01; to: 1; duration: 620; easing.type: Easing.OutQuad }
            NumberAnimation { target: cup; property: "opacity"; to: 0; duration: 320 }
        }
        NumberAnimation { target: stage; property: "hover"; from: 0; to: 1; duration: 1000 }
        ParallelAnimation {
            NumberAnimation { target: stage; property: "size"; from: 1; to: 0; duration: 300; easing.type: Easing.InBack }
            NumberAnimation { target: cover; property: "opacity"; to: 0; duration: 220 }
        }
        PropertyAction { target: stage; property: "flight"; value: 0 }
    }
}
