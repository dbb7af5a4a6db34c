import QtQuick
import Casino.Stickers
import Casino.Ui

/// A set is full: its badge springs up among fireworks.
Scene {
    id: scene

    readonly property setObject full: StickerCollection.setIn(parameter.set)

    needs: ["set"]
    Keys.onEscapePressed: on.click()
    Keys.onBackPressed: on.click()
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }
    Component.onCompleted: Sounds.playOneShot("stickercollection/sounds/finish", AudioChannels.SFX, 1, 1, StickerCollection.name)

    Cover { light: 0.9 }
    Rays { anchors.horizontalCenter: parent.horizontalCenter; y: -450; width: 1500; height: 1500 }
    Fireworks { anchors.fill: parent }
    SkinableImage {
        id: badge
        anchors.horizontalCenter: parent.horizontalCenter
        y: 152
        width: 300
        height: 300
        address: StickerLook.art(scene.full.setIconAddress)
        scale: 0

        SequentialAnimation {
            running: true
            PauseAnimation { duration: 500 }
            NumberAnimation { target: badge; property: "scale"; to: 1; duration: 500; easing.type: Easing.OutBack }
        }
        Tick { x: 214; y: 208; width: 76; height: 76 }
    }
    Lettering {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 44
        width: Math.min(implicitWidth, scene.width * 0.8)
        text: Theme.buttonText(Tr.text("sticker.set_finished"))
        size: 84
        arc: 0.1
    }
    Plate {
        look: "pill plain"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 482
        width: words.width + 56
        height: 56

        Label {
            id: words
            anchors.centerIn: parent
            font.pixelSize: Theme.size.title
            text: Tr.text("sticker.set_finished_text", {"set-name": scene.full.title})
        }
    }
    DefaultButton {
        id: on
        anchors.horizontalCenter: parent.horizontalCenter
        y: 584
        width: Math.max(340, implicitWidth)
        hero: true
        text: Tr.text("sticker.to_reward")
        onClicked: {
            StickerScenes.playCloseSound();
            StickerScenes.open("rewardscene", {set: scene.full});
            scene.closeScene();
        }
    }
}
