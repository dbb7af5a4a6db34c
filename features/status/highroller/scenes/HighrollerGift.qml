pragma ComponentBehavior: Bound

import QtQuick
import Casino.Highroller
import Casino.Ui

/// The lounge's gift box comes near and opens, and the reward rises out of it.
Scene {
    id: scene

    readonly property var reward: parameter.reward ? RewardHelper.of([parameter.reward])[0] : undefined
    property bool revealed: false

    function leave() {
        if (!revealed)
            return;
        RewardFlights.send([reward], prize);
        closeScene();
    }

    Keys.onEscapePressed: leave()
    Keys.onBackPressed: leave()
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }
    Component.onCompleted: {
        if (reward)
            return;
        Highroller.reportMissingReward();
        closeScene();
    }

    Cover { light: 0.9 }
    Rays {
        visible: glow.opacity > 0
        anchors.horizontalCenter: parent.horizontalCenter
        y: -380
        width: 1500
        height: 1500
        color: Theme.color.glowValue
    }
    Glow {
        id: glow
        anchors.horizontalCenter: parent.horizontalCenter
        y: 60
        width: 860
        height: 560
        color: Theme.color.glowValue
        opacity: 0
    }
    Item {
        id: box
        anchors.horizontalCenter: parent.horizontalCenter
        y: 330
        width: 300
        height: 240
        transformOrigin: Item.Bottom

        SkinableImage { y: 40; address: "highroller/box" }
    }
    Item {
        id: prize
        anchors.horizontalCenter: parent.horizontalCenter
        y: 340
        width: 214
        height: 244
        opacity: 0

        RewardTile { anchors.fill: parent; reward: scene.reward }
    }
    SkinableImage {
        id: lid
        x: box.x - 10
        y: 322
        scale: box.scale
        address: "highroller/lid"
    }
    ParticleFlight {
        id: sparks
        anchors.fill: parent
        mode: ParticleFlight.Fountain
        points: [Qt.point(scene.width / 2, 400)]
        pictures: ["icons/star", "icons/chips"]
        size: 36
        spawnCount: 24
    }
    DefaultButton {
        id: button
        anchors.horizontalCenter: parent.horizontalCenter
        y: 606
        width: Math.max(340, implicitWidth)
        hero: true
        hidden: !scene.revealed
        text: Tr.text("highroller.gift_thanks")
        onClicked: scene.leave()
    }
    SequentialAnimation {
        running: scene.reward !== undefined
        onFinished: scene.revealed = true

        ParallelAnimation {
            NumberAnimation { target: box; property: "scale"; from: 0.2; to: 1; duration: 520; easing.type: Easing.OutBack }
            NumberAnimation { target: lid; property: "opacity"; from: 0; to: 1; duration: 260 }
        }
        ScriptAction {
            script: {
                open.play();
                sparks.play();
            }
        }
        ParallelAnimation {
            NumberAnimation { target: lid; property: "y"; to: -160; duration: 620; easing.type: Easing.OutQuad }
            NumberAnimation { target: lid; property: "rotation"; to: 64; duration: 620 }
            NumberAnimation { target: lid; property: "opacity"; to: 0; duration: 620; easing.type: Easing.InQuad }
            NumberAnimation { target: glow; property: "opacity"; to: 1; duration: 300 }
        }
        ParallelAnimation {
            NumberAnimation { target: prize; property: "opacity"; to: 1; duration: 200 }
            NumberAnimation { target: prize; property: "y"; to: 96; duration: 620; easing.type: Easing.OutBack }
            NumberAnimation { target: prize; property: "scale"; from: 0.4; to: 1; duration: 620; easing.type: Easing.OutBack }
        }
    }
    SkinableAudioInjector { id: open; address: "highroller/open"; feature: "highroller" }
}
