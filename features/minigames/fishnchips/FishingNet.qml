import QtQuick
import Casino.Ui

/// Swings in under the catch, and carries it off again.
SkinableImage {
    id: net

    property bool raised: false
    readonly property real upX: 74
    readonly property real upY: 152

    signal swungIn
    signal swingsOut

    x: 410
    y: 420
    opacity: 0
    visible: opacity > 0
    address: "fishnchips/net"
    onRaisedChanged: {
        if (raised) {
            out.stop();
            into.restart();
        } else {
            into.stop();
            swingsOut();
            out.restart();
        }
    }

    SequentialAnimation {
        id: into

        PropertyAction { target: net; property: "y"; value: 400 }
        ParallelAnimation {
            NumberAnimation { target: net; property: "x"; to: net.upX; duration: 700; easing.type: Easing.InCubic }
            NumberAnimation { target: net; property: "y"; to: net.upY; duration: 800; easing.type: Easing.OutCubic }
            NumberAnimation { target: net; property: "opacity"; to: 1; duration: 400 }
        }
        ScriptAction { script: net.swungIn() }
        NumberAnimation { target: net; property: "y"; from: net.upY + 30; to: net.upY; duration: 800; easing.type: Easing.OutElastic }
    }
    ParallelAnimation {
        id: out

        NumberAnimation { target: net; property: "x"; to: 410; duration: 1000; easing.type: Easing.InCubic }
        NumberAnimation { target: net; property: "opacity"; to: 0; duration: 1100; easing.type: Easing.InQuad }
    }
}
