pragma ComponentBehavior: Bound

import QtQuick
import Casino.PaymentBox
import Casino.Ui

/// A full box drops onto the stage, rattles, and bursts open: its prizes fly out and float until they are collected.
FeatureScene {
    id: scene

    readonly property boxData box: PaymentBox.read(Object.assign({}, parameter.box))
    readonly property var prizes: RewardHelper.of(box.rewards)
    property bool opened: false
    property bool shown: false
    /// The box couldn't be collected: it waits in the list.
    property bool refused: false
    property real time: 0

    function open() {
        if (opened)
            return;
        opened = true;
        rattle.stop();
        chest.rotation = 0;
        bursting.start();
    }

    needs: ["box"]
    backdrop: "paymentbox/stage"
    draped: true
    needed: 960
    closable: !opened || refused
    answer: button
    Component.onCompleted: {
        if (prizes.length === 0)
            closeScene();
        else
            entering.start();
    }
    world: [
        SkinableImage { x: 290; y: 84; width: 700; height: 630; address: "paymentbox/light" },
        Rays { visible: scene.opened; x: 230; y: -30; width: 820; height: 820; color: "#8AFFE8" },
        Glow { x: 340; y: 150; width: 600; height: 480; color: "#FFE9A0"; opacity: scene.opened ? 1 : 0.4 },
        SkinableImage { x: 290; y: 520; address: "paymentbox/podium" },
        SkinableImage {
            id: chest

            x: 640 - width / 2
            y: -420
            width: 360
            height: 400
            transformOrigin: Item.Bottom
            address: (scene.opened ? "paymentbox/open " : "paymentbox/box ") + scene.box.look
        },
        Repeater {
            model: scene.shown ? scene.prizes : []

            Item {
                id: prize

                required property var modelData
                required property int index
                readonly property int count: scene.prizes.length
                readonly property real place: count === 1 ? 0 : index / (count - 1) * 2 - 1
                // From the box, over the top of its arc, to its place in the air.
                property real way: 0
                // Where many have no room side by side, they stand around the box.
                readonly property bool around: scene.width < 1200 && count > 3
                readonly property real endX: 640
                    + (around ? 380 * Math.sin(place * Math.PI / 2) : place * (count > 5 ? 520 : count > 3 ? 420 : 308))
                readonly property real fit: around ? Math.min(0.9, 5 / count) : count > 5 ? Math.min(1, 5 / (count - 1)) : 1
                readonly property real endY: around ? 510 - 360 * Math.cos(place * Math.PI / 2) : 150 + Math.abs(place) * 110

                x: (1 - way) * (1 - way) * 640 + 2 * way * (1 - way) * (640 + place * 120) + way * way * endX - width / 2
                y: (1 - way) * (1 - way) * 440
                    + 2 * way * (1 - way) * 60
                    + way * way * endY - height / 2
                    + way * 7 * Math.sin(scene.time + index * 2)
                width: 200
                height: 240
                scale: (0.2 + 0.8 * way) * fit
                opacity: way

                SkinableImage { anchors.horizontalCenter: parent.horizontalCenter; address: "paymentbox/bubble" }
                RewardPicture { x: 34; y: 24; width: 132; height: 132; reward: prize.modelData; counted: true }
                Panel {
                    x: 0
                    y: 166
                    width: 200
                    height: 74

                    Amount {
                        x: 8
                        y: 4
                        width: parent.width - 2 * x
                        visible: text !== ""
                        text: prize.modelData.amountText
                        font.pixelSize: text.length > 14 ? Theme.size.title : Theme.size.big
                        horizontalAlignment: Text.AlignHCenter
                    }
                    Label {
                        x: 8
                        y: 48
                        width: parent.width - 2 * x
                        text: prize.modelData.countedName
                        color: Ink.soft
                        font.pixelSize: Theme.size.small
                        horizontalAlignment: Text.AlignHCenter
                    }
                }
                SequentialAnimation {
                    running: true

                    PauseAnimation { duration: 200 * prize.index }
                    ScriptAction { script: Sounds.playOneShot("paymentbox/prize") }
                    NumberAnimation { target: prize; property: "way"; to: 1; duration: 700; easing.type: Easing.OutCubic }
                }
            }
        },
        DefaultButton {
            id: button

            x: 470
            y: 622
            width: 340
            height: 76
            hero: true
            visible: false
            text: Tr.text(scene.opened ? "paymentbox.collect" : "paymentbox.continue")
            follows: PaymentBox.collecting
            onClicked: scene.opened ? PaymentBox.collect(scene.box) : scene.open()
        },
        ParticleFlight {
            id: fountain

            width: 1280
            height: 720
            mode: ParticleFlight.Fountain
            points: [Qt.point(640, 430)]
            reach: Qt.size(1100, 420)
            pictures: ["icons/chips", "icons/star"]
            size: 46
            spawnCount: 46
            interval: 18
            shortest: 1100
            longest: 1700
        }
    ]

    NumberAnimation {
        target: scene
        property: "time"
        running: scene.shown
        loops: Animation.Infinite
        from: 0
        to: 2 * Math.PI
        duration: 3200
    }
    Connections {
        target: PaymentBox.collecting

        function onSucceeded() { scene.finishVisit(); }
        function onFailed() { scene.refused = true; }
    }
    SequentialAnimation {
        id: entering

        NumberAnimation { target: chest; property: "y"; to: 192; duration: 800; easing.type: Easing.OutBounce }
        ScriptAction { script: { Sounds.playOneShot("paymentbox/drop"); button.visible = true; rattle.start(); } }
    }
    SequentialAnimation {
        id: rattle

        loops: Animation.Infinite

        PauseAnimation { duration: 900 }
        NumberAnimation { target: chest; property: "rotation"; to: -3; duration: 60 }
        NumberAnimation { target: chest; property: "rotation"; to: 3; duration: 90 }
        NumberAnimation { target: chest; property: "rotation"; to: -2; duration: 80 }
        NumberAnimation { target: chest; property: "rotation"; to: 0; duration: 60 }
    }
    SequentialAnimation {
        id: bursting

        ScriptAction { script: { button.visible = false; Sounds.playOneShot("paymentbox/burst"); fountain.play(); } }
        NumberAnimation { target: chest; property: "scale"; from: 0.8; to: 1; duration: 400; easing.type: Easing.OutBack }
        PauseAnimation { duration: 100 }
        PropertyAction { target: scene; property: "shown"; value: true }
        PauseAnimation { duration: 900 }
        PropertyAction { target: button; property: "visible"; value: true }
    }
}
