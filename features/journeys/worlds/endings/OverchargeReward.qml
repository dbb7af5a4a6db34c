pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The overcharge chest is full, and bursts open.
Scene {
    id: scene

    property var rewards: []
    property bool open: false

    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }
    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()
    Component.onCompleted: {
        rewards = RewardHelper.of(JourneyWorlds.overchargeChest.rewards);
        if (rewards.length === 0) {
            closeScene();
            return;
        }
        chest.setAnimation(0, "charge-shake", false);
        sounds.playTrack("ZB-overcharged-reward-" + (1 + Math.floor(Math.random() * 3)));
    }

    Connections {
        target: JourneyEndings.opening
        function onSucceeded() {
            scene.closeScene();
        }
    }
    Jukebox {
        id: sounds
        associatedFeature: JourneyWorlds.name
        Track { name: "ZB-overcharged-reward-1"; address: "journeyworlds/overcharge/zb-overcharged-reward-1" }
        Track { name: "ZB-overcharged-reward-2"; address: "journeyworlds/overcharge/zb-overcharged-reward-2" }
        Track { name: "ZB-overcharged-reward-3"; address: "journeyworlds/overcharge/zb-overcharged-reward-3" }
    }
    Cover { light: 0.9 }
    Rays {
        x: (scene.width - width) / 2
        y: -180
        width: 1100
        height: 1100
        opacity: scene.open ? 1 : 0.3

        Behavior on opacity { NumberAnimation { duration: 400 } }
    }
    Lettering {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 30
        width: Math.min(implicitWidth, scene.width * 0.7)
        size: 58
        text: Theme.buttonText(Tr.text("journey-worlds.overcharge"))
    }
    Glow { anchors.horizontalCenter: parent.horizontalCenter; y: 60; width: 700; height: 460; color: Theme.color.glowValue }
    SkinableSkeletonGraphic {
        id: chest
        address: scene.open ? "journeyworlds/chapter/great-chest-2-opened" : "journeyworlds/chapter/great-chest-2-unchained"
        anchors.horizontalCenter: parent.horizontalCenter
        y: scene.open ? 130 : 220
        width: scene.open ? 240 : 320
        height: scene.open ? 224 : 300
        onCompleted: (track, name) => {
            if (scene.open)
                return;
            scene.open = true;
            setAnimation(0, "open", false);
        }

        Behavior on y { NumberAnimation { duration: 300; easing.type: Easing.OutBack } }
    }
    PrizeRow {
        y: 384
        visible: scale > 0
        scale: scene.open ? 1 : 0

        Behavior on scale { NumberAnimation { duration: 400; easing.type: Easing.OutBack } }
        Repeater {
            model: scene.rewards

            RewardItem { required property var modelData; reward: modelData }
        }
    }
    DefaultButton {
        visible: scene.open
        anchors.horizontalCenter: parent.horizontalCenter
        y: 608
        width: 340
        hero: true
        text: Tr.text("journey-worlds.collect")
        follows: JourneyEndings.opening
        onClicked: JourneyEndings.collectOvercharge()
    }
    CloseButton { x: scene.width - width - Theme.space.edge - Stage.notch; y: 16; onClicked: scene.closeScene() }
}
