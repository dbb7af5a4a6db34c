import QtQuick
import Casino.Racing
import Casino.SlotRace
import Casino.Ui

/// Four red lights come on one by one; at the start all are green.
Item {
    id: lights

    property int lit: 0
    readonly property bool go: lit > 4

    function begin() {
        lit = 0;
        tick.interval = Math.max(50, SlotRace.untilStart() / 5);
        tick.restart();
    }

    anchors.horizontalCenter: parent.horizontalCenter
    y: 236
    z: 4
    width: 300
    height: 150
    onVisibleChanged: {
        if (visible)
            begin();
        else
            tick.stop();
    }
    Component.onCompleted: if (visible) begin()

    Timer {
        id: tick
        repeat: true
        running: false
        onTriggered: {
            ++lights.lit;
            (lights.go ? green : beep).play();
            punch.restart();
            if (lights.go)
                stop();
        }
    }
    Plate { look: "panel"; anchors.fill: parent }
    RaceLights {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 18
        runs: false
        lit: lights.go ? 4 : lights.lit
        color: lights.go ? "green" : "red"
    }
    Lettering {
        id: word
        anchors.horizontalCenter: parent.horizontalCenter
        y: 80
        look: "gold"
        size: 48
        text: Theme.buttonText(Tr.text(lights.go ? "racing.go" : "racing.ready"))

        ScaleAnimator { id: punch; target: word; from: 1.25; to: 1; duration: 260; easing.type: Easing.OutQuad }
    }
    SkinableAudioInjector { id: beep; address: "slotrace/sounds/beep"; feature: "slotrace" }
    SkinableAudioInjector { id: green; address: "slotrace/sounds/green"; feature: "slotrace" }
}
