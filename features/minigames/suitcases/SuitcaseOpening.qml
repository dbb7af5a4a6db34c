import QtQuick
import Casino.Suitcases
import Casino.Ui

/// The great moment: a suitcase flies to the middle, its latches click, the lid lifts, and the prize rises out of it.
Item {
    id: opening

    property int number: 0
    property string prize

    signal opened
    signal finished
    signal sounded(string name)

    function open(suitcase: Suitcase, amount: string) {
        number = suitcase.number;
        prize = amount;
        closed.x = suitcase.x + suitcase.width / 2 - closed.width / 2;
        closed.y = suitcase.y + suitcase.height / 2 - closed.height / 2;
        closed.opacity = 1;
        inside.opacity = 0;
        sum.scale = 0;
        rays.opacity = 0;
        inside.y = 426;
        play.restart();
    }

    width: 1280
    height: 720
    visible: play.running

    Rectangle { id: cover; x: -200; y: -300; width: 1680; height: 1020; color: AssetManager.color("richspoils/palette/dim") }
    Rays { id: rays; x: 618 - 380; y: -30; width: 760; height: 760 }
    Item {
        id: closed
        width: 330
        height: 286

        SkinableImage { anchors.fill: parent; address: "richspoils/case " + opening.number % 12 }
        SkinableImage {
            id: left
            x: 61
            y: 94
            width: 44
            height: 52
            transformOrigin: Item.Top
            address: "richspoils/latch"
        }
        SkinableImage {
            id: right
            x: 226
            y: 94
            width: 44
            height: 52
            transformOrigin: Item.Top
            address: "richspoils/latch"
        }
    }
    Item {
        id: inside
        x: 618 - 180
        width: 360
        height: 200

        SkinableImage { id: lid; x: 20; y: -46; transformOrigin: Item.Bottom; address: "richspoils/lid " + opening.number % 4 }
        SkinableImage { address: "richspoils/body " + opening.number % 4 }
    }
    Lettering {
        id: sum
        x: 618 - width / 2
        y: 262
        width: Math.min(implicitWidth, 560)
        text: opening.prize
        size: 98
        arc: 0.08
    }

    SequentialAnimation {
        id: play
        onFinished: opening.finished()

        ParallelAnimation {
            NumberAnimation { target: cover; property: "opacity"; from: 0; to: 1; duration: 380 }
            NumberAnimation { target: closed; property: "x"; to: 618 - 165; duration: 480; easing.type: Easing.OutQuad }
            NumberAnimation { target: closed; property: "y"; to: 346; duration: 480; easing.type: Easing.OutBack }
            NumberAnimation { target: closed; property: "scale"; from: 0.45; to: 1; duration: 480; easing.type: Easing.OutQuad }
        }
        ScriptAction { script: opening.sounded("case_open") }
        NumberAnimation { target: left; property: "scale"; from: 1; to: 0.5; duration: 120; easing.type: Easing.InBack }
        NumberAnimation { target: right; property: "scale"; from: 1; to: 0.5; duration: 120; easing.type: Easing.InBack }
        ParallelAnimation {
            NumberAnimation { target: closed; property: "opacity"; to: 0; duration: 180 }
            NumberAnimation { target: inside; property: "opacity"; to: 1; duration: 120 }
            NumberAnimation { target: lid; property: "scale"; from: 0.3; to: 1; duration: 340; easing.type: Easing.OutBack }
        }
        ScriptAction { script: opening.opened() }
        ParallelAnimation {
            NumberAnimation { target: rays; property: "opacity"; to: 0.9; duration: 300 }
            NumberAnimation { target: sum; property: "scale"; from: 0.3; to: 1; duration: 420; easing.type: Easing.OutBack }
            NumberAnimation { target: sum; property: "y"; from: 420; to: 262; duration: 420; easing.type: Easing.OutBack }
        }
        PauseAnimation { duration: 1100 }
        ScriptAction { script: opening.sounded("case_close") }
        ParallelAnimation {
            NumberAnimation { target: sum; property: "scale"; to: 0; duration: 220; easing.type: Easing.InBack }
            NumberAnimation { target: rays; property: "opacity"; to: 0; duration: 220 }
            NumberAnimation { target: lid; property: "scale"; to: 0.3; duration: 220; easing.type: Easing.InQuad }
        }
        ParallelAnimation {
            NumberAnimation { target: inside; property: "y"; to: 760; duration: 320; easing.type: Easing.InBack }
            NumberAnimation { target: cover; property: "opacity"; to: 0; duration: 320 }
        }
    }
}
