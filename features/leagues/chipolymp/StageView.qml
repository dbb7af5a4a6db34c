pragma ComponentBehavior: Bound

import QtQuick
import Casino.ChipOlymp
import Casino.Ui

/// What the last move was, before the ladder shows it. A tap skips it.
Item {
    id: view

    property stageUp news
    property bool up: true
    /// For what stands on the dark without a plate.
    readonly property var ink: Theme.inkOn("well")

    signal finished

    function show(climbed: bool) {
        up = climbed;
        visible = true;
        end.restart();
        if (up)
            entry.restart();
        else
            slip.restart();
        (up ? fanfare : fall).play();
    }
    function skip() {
        if (!visible)
            return;
        end.stop();
        entry.stop();
        slip.stop();
        visible = false;
        finished();
    }

    visible: false

    Timer { id: end; interval: 4000; onTriggered: view.skip() }
    Rectangle { anchors.fill: parent; color: Theme.color.cover }
    Glow { anchors.centerIn: parent; width: 1000; height: 640; opacity: view.up ? 0.8 : 0.3 }
    Rays { visible: view.up && view.visible; anchors.centerIn: parent; width: 1300; height: 1300 }
    SkinableImage {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 40
        width: 170
        height: 170
        rotation: view.up ? 0 : 14
        address: "chipolymp/medal"
    }
    Lettering {
        id: header
        anchors.horizontalCenter: parent.horizontalCenter
        y: 206
        width: Math.min(implicitWidth, parent.width * 0.7)
        size: 84
        arc: view.up ? 0.1 : 0
        look: view.up ? "gold" : "moon"
        text: Theme.buttonText(Tr.text(view.up ? "chipolymp.step_up" : "chipolymp.step_down"))
    }
    Label {
        visible: !view.up
        anchors.horizontalCenter: parent.horizontalCenter
        y: 350
        width: Math.min(implicitWidth, parent.width * 0.7)
        text: Tr.text("chipolymp.step_down_text")
        color: view.ink.main
        font.pixelSize: Theme.size.title
        horizontalAlignment: Text.AlignHCenter
    }

    component Target: Panel {
        id: target
        property string title
        property string amount
        property real shift: 0

        anchors.horizontalCenter: parent.horizontalCenter
        y: 344
        width: 300
        height: 124
        visible: view.up

        Label { x: 16; y: 16; width: parent.width - 32; text: target.title; color: Ink.soft; horizontalAlignment: Text.AlignHCenter }
        Amount {
            x: 16
            y: 50
            width: parent.width - 32
            text: target.amount
            font.pixelSize: Theme.size.big
            horizontalAlignment: Text.AlignHCenter
        }
    }
    Target {
        id: reached
        anchors.horizontalCenterOffset: (next.visible ? -170 : 0) + shift
        title: Tr.text("chipolymp.reached")
        amount: view.news.targetText
    }
    Target {
        id: next
        visible: view.up && view.news.nextNumber > 0
        anchors.horizontalCenterOffset: 170 + shift
        title: Tr.text("chipolymp.next_target")
        amount: view.news.nextText
    }
    Item {
        id: winGroup
        visible: view.up
        anchors.horizontalCenter: parent.horizontalCenter
        y: 500
        width: 560
        height: 130

        Label {
            id: winHeader
            width: parent.width
            text: Tr.text("chipolymp.your_reward")
            color: view.ink.main
            font.pixelSize: Theme.size.title
            horizontalAlignment: Text.AlignHCenter
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 36
            spacing: 14

            SkinableImage { width: 72; height: 72; address: "icons/chips" }
            Amount { height: 72; text: win.text || "0"; color: view.ink.value; font.pixelSize: 60; verticalAlignment: Text.AlignVCenter }
        }
    }
    NumberTicker { id: win; duration: 2000 }
    SequentialAnimation {
        id: entry

        ParallelAnimation {
            NumberAnimation {
                targets: [header, winGroup]
                property: "scale"
                from: 0
                to: 1
                duration: 1000
                easing.type: Easing.InOutElastic
            }
            NumberAnimation { target: reached; property: "shift"; from: -200; to: 0; duration: 1000; easing.type: Easing.OutCubic }
            NumberAnimation { target: next; property: "shift"; from: 200; to: 0; duration: 1000; easing.type: Easing.OutCubic }
            NumberAnimation { targets: [reached, next]; property: "opacity"; from: 0; to: 1; duration: 1500 }
            NumberAnimation { target: winHeader; property: "y"; from: -200; to: 0; duration: 1000; easing.type: Easing.OutElastic }
        }
        ScriptAction { script: win.run(0, view.news.winNumber) }
    }
    NumberAnimation {
        id: slip
        target: header
        properties: "scale"
        from: 1.2
        to: 1
        duration: 900
        easing.type: Easing.OutCubic
    }
    TapPlate {
        anchors.fill: parent
        look: ""
        onTapped: view.skip()
        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("chipolymp.skip")
        Accessible.onPressAction: view.skip()
    }
    SkinableAudioInjector { id: fanfare; address: "chipolymp/audio/step up"; feature: ChipOlymp.name }
    SkinableAudioInjector { id: fall; address: "chipolymp/audio/step down"; feature: ChipOlymp.name }
}
