import QtQuick
import Casino.Stickers
import Casino.Ui

/// A wild sticker turns over, and is the one that the player has chosen.
Scene {
    id: scene

    readonly property stickerObject record: StickerCollection.stickerIn(parameter.stickerObject)
    property bool turned: false

    function goBack() {
        StickerScenes.playCloseSound();
        closeScene();
    }

    needs: ["stickerObject"]
    Keys.onEscapePressed: goBack()
    Keys.onBackPressed: goBack()
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }

    Cover { light: 0.9 }
    Rays { anchors.horizontalCenter: parent.horizontalCenter; y: -420; width: 1500; height: 1500 }
    ParticleFlight {
        id: stars
        anchors.fill: parent
        mode: ParticleFlight.Fountain
        points: [Qt.point(width / 2, 330)]
        pictures: ["stickercollection/graphics/common/icon-star"]
        spawnCount: 24
        reach: Qt.size(1100, 330)
    }
    Glow { anchors.centerIn: card; width: 620; height: 660; color: Theme.color.glowValue }
    Sticker {
        id: card
        anchors.horizontalCenter: parent.horizontalCenter
        y: 174
        width: 236
        badges: scene.turned
        record: scene.turned ? scene.record : StickerCollection.wildSticker

        SequentialAnimation {
            running: true
            NumberAnimation { target: card; property: "scale"; from: 0.4; to: 1; duration: 400; easing.type: Easing.OutBack }
            PauseAnimation { duration: 500 }
            NumberAnimation { target: card; property: "turn"; to: 90; duration: 250; easing.type: Easing.InQuad }
            ScriptAction {
                script: {
                    scene.turned = true;
                    stars.play();
                    Sounds.playOneShot("stickercollection/sounds/legendary", AudioChannels.SFX, 1, 1, StickerCollection.name);
                }
            }
            NumberAnimation { target: card; property: "turn"; from: 270; to: 360; duration: 600; easing.type: Easing.OutBack }
        }
    }
    Lettering {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 16
        text: Theme.buttonText(Tr.text("sticker.great"))
        size: 84
        arc: 0.1
    }
    Plate {
        look: "pill plain"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 524
        width: words.width + 48
        height: 46

        Label {
            id: words
            anchors.centerIn: parent
            font.pixelSize: Theme.size.tile
            text: Tr.text("sticker.you_have", {"sticker-name": scene.record.title})
        }
    }
    DefaultButton {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 594
        width: Math.max(340, implicitWidth)
        hero: true
        text: Tr.text("sticker.got_it")
        onClicked: scene.goBack()
    }
}
