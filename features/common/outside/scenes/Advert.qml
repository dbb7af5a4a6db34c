pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// A clip that advertises something. It closes with "rewarded" when it was seen to its end and a reward waits there.
Scene {
    id: scene

    readonly property bool hasReward: parameter.hasReward ?? false
    readonly property bool isOver: remaining <= 0
    property real remaining: parameter.seconds ?? 0

    function goBack() {
        if (close.visible)
            closeScene(hasReward && isOver ? "rewarded" : "closed");
    }

    needs: ["seconds"]
    seeThrough: false
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }

    Keys.onEscapePressed: goBack()
    Keys.onBackPressed: goBack()

    NumberAnimation on remaining {
        to: 0
        duration: 1000 * scene.remaining
    }
    Rectangle {
        anchors.fill: parent
        gradient: Gradient {
            GradientStop { position: 0; color: "#0E1440" }
            GradientStop { position: 0.55; color: "#5B2A86" }
            GradientStop { position: 1; color: "#FF7E8A" }
        }
    }
    SkinableImage {
        address: "outside/planet"
        x: scene.width * 0.05
        y: 380
        width: 260
        height: 260
        opacity: 0.85
        RotationAnimator on rotation { from: -12; to: 12; duration: 9000; running: true }
    }
    Repeater {
        model: [
            { delay: 300, from: 0.55, size: 90 },
            { delay: 1700, from: 0.95, size: 130 },
            { delay: 2600, from: 0.75, size: 70 }
        ]

        SkinableImage {
            id: comet
            required property var modelData
            address: "outside/comet"
            width: modelData.size
            height: modelData.size
            x: scene.width
            y: -height

            SequentialAnimation {
                running: true
                loops: Animation.Infinite

                PauseAnimation { duration: comet.modelData.delay }
                ParallelAnimation {
                    XAnimator {
                        target: comet
                        from: scene.width * comet.modelData.from
                        to: scene.width * (comet.modelData.from - 0.7)
                        duration: 2600
                    }
                    YAnimator { target: comet; from: -comet.height; to: scene.height; duration: 2600 }
                }
            }
        }
    }
    Glow {
        anchors.centerIn: cone
        width: 760
        height: 760
        color: "#FFE9B8"
        opacity: 0.7
    }
    SkinableImage {
        id: cone
        address: "outside/cone"
        x: scene.width * 0.72 - width / 2
        width: 440
        height: 440

        SequentialAnimation on y {
            loops: Animation.Infinite
            NumberAnimation { from: 150; to: 110; duration: 1400; easing.type: Easing.InOutSine }
            NumberAnimation { from: 110; to: 150; duration: 1400; easing.type: Easing.InOutSine }
        }
    }
    Column {
        x: scene.width * 0.07 + Stage.notch
        y: 210
        width: scene.width * 0.46
        spacing: 18

        Lettering {
            width: Math.min(implicitWidth, parent.width)
            text: Theme.buttonText(Tr.text("outside.advert_name"))
            size: Theme.size.hero
        }
        Headline {
            width: parent.width
            text: Tr.text("outside.advert_claim")
            color: "white"
            font.pixelSize: Theme.size.popup
            wrapMode: Text.WordWrap
        }
    }
    Plate {
        look: "pill plain"
        x: Theme.space.edge + Stage.notch
        y: Theme.space.edge
        width: mark.implicitWidth + 36
        height: 40

        Label {
            id: mark
            anchors.centerIn: parent
            text: scene.hasReward && scene.isOver ? Tr.text("outside.advert_reward") : Tr.text("outside.advert")
        }
    }
    Item {
        id: corner
        x: scene.width - width - Theme.space.edge - Stage.notch
        y: Theme.space.edge
        width: Theme.measure.close
        height: width

        ProgressRing {
            anchors.fill: parent
            visible: !scene.isOver
            progress: scene.remaining / (scene.parameter.seconds ?? 1)
            thickness: 6

            Headline {
                anchors.centerIn: parent
                text: Math.ceil(scene.remaining)
                color: "white"
                font.pixelSize: Theme.size.section
            }
        }
        // Only a reward can be given up before the end.
        CloseButton {
            id: close
            visible: scene.isOver || scene.hasReward
            x: scene.isOver ? 0 : -width - 16
            onClicked: scene.goBack()
        }
    }
}
