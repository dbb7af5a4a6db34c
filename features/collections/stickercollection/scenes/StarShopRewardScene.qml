pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// A box that was bought: it rattles, bursts open, and shows what it held.
Scene {
    id: scene

    readonly property vaultObject vault: StickerCollection.vaultIn(parameter.vault)
    property bool burst: false

    function collect() {
        if (burst)
            cards.sendHome();
        StickerScenes.playCloseSound();
        closeScene();
    }

    needs: ["vault"]
    Keys.onEscapePressed: collect()
    Keys.onBackPressed: collect()
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }
    Component.onCompleted: Sounds.playOneShot("stickercollection/sounds/rattle", AudioChannels.SFX, 1, 1, StickerCollection.name)

    Cover { light: 0.9 }
    Rays { visible: scene.burst; anchors.horizontalCenter: parent.horizontalCenter; y: -420; width: 1500; height: 1500 }
    Lettering {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 40
        text: Theme.buttonText(Tr.text("sticker.vault_opened"))
        size: 84
        arc: 0.1
    }
    SkinableImage {
        id: box
        anchors.horizontalCenter: parent.horizontalCenter
        y: 200
        width: 420
        height: 372
        address: scene.vault.boxAddress + (scene.burst ? " open" : "")

        SequentialAnimation {
            running: true
            SequentialAnimation {
                loops: 5
                RotationAnimator { target: box; from: 0; to: 5; duration: 37 }
                RotationAnimator { target: box; from: 5; to: -5; duration: 75 }
                RotationAnimator { target: box; from: -5; to: 0; duration: 38 }
            }
            PropertyAction { target: scene; property: "burst"; value: true }
            ScriptAction { script: stars.play() }
            ParallelAnimation {
                NumberAnimation { target: box; property: "opacity"; to: 0; duration: 500; easing.type: Easing.InQuad }
                NumberAnimation { target: box; property: "scale"; to: 1.3; duration: 500; easing.type: Easing.OutQuad }
                NumberAnimation { target: prizes; property: "opacity"; from: 0; to: 1; duration: 500 }
                NumberAnimation { target: prizes; property: "scale"; from: 0.4; to: 1; duration: 500; easing.type: Easing.OutBack }
            }
        }
    }
    ParticleFlight {
        id: stars
        anchors.fill: parent
        mode: ParticleFlight.Fountain
        points: [Qt.point(width / 2, 360)]
        pictures: ["stickercollection/graphics/common/icon-star", "icons/chips"]
        spawnCount: 24
        reach: Qt.size(1100, 330)
    }
    Row {
        id: prizes
        anchors.horizontalCenter: parent.horizontalCenter
        y: 290
        height: 196
        spacing: 20
        opacity: 0

        RewardSpawner { id: cards; rewards: scene.vault.rewards; best: 0 }
    }
    DefaultButton {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 580
        width: Math.max(340, implicitWidth)
        hero: true
        hidden: !scene.burst
        text: Tr.text("sticker.great")
        onClicked: scene.collect()
    }
}
