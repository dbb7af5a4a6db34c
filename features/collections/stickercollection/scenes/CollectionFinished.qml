pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// The album is full: all its badges burst outwards and rain down behind the beating logo.
Scene {
    id: scene

    readonly property stickerCollectionObject collection: StickerCollection.collection
    property var icons: []

    Keys.onEscapePressed: on.click()
    Keys.onBackPressed: on.click()
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }
    Component.onCompleted: {
        icons = Array.from(collection.setOverviews).map(set => StickerLook.art(set.setIconAddress)).sort(() => Math.random() - 0.5);
        Sounds.playOneShot("stickercollection/sounds/finish", AudioChannels.SFX, 1, 1, StickerCollection.name);
    }

    Cover { light: 1 }
    Rays { anchors.horizontalCenter: parent.horizontalCenter; y: -430; width: 1560; height: 1560 }
    ParticleFlight {
        id: shower
        anchors.fill: parent
        mode: ParticleFlight.Falling
        points: [Qt.point(width / 2, -80)]
        pictures: scene.icons
        size: 110
        spawnCount: 15
        spread: width / 2
        interval: 200
        shortest: 2000
        longest: 6000
        loops: true
    }
    Repeater {
        model: scene.icons

        SkinableImage {
            id: badge

            required property string modelData
            required property int index
            property real out

            address: modelData
            width: 116
            height: 116
            x: scene.width / 2 - 58 + place.x * out
            y: 290 - 58 + place.y * out
            rotation: 360 * (1 - out) + place.x / 30
            scale: out > 0 ? 1 : 0

            // Over the logo, from one end of the headline to the other.
            PathInterpolator {
                id: place
                progress: badge.index / Math.max(1, scene.icons.length - 1)
                path: Path {
                    PathAngleArc { radiusX: Math.min(520, scene.width * 0.4); radiusY: 216; startAngle: 162; sweepAngle: 216 }
                }
            }

            SequentialAnimation on out {
                PauseAnimation { duration: 600 + Math.random() * 250 }
                NumberAnimation { from: 0.01; to: 1; duration: 2600; easing.type: Easing.OutExpo }
            }
        }
    }
    SkinableImage {
        id: logo
        anchors.horizontalCenter: parent.horizontalCenter
        y: 130
        width: 400
        height: 308
        address: `stickercollection/content/collections/${StickerCollection.season}/logo`
        scale: 0

        SequentialAnimation {
            running: true
            PauseAnimation { duration: 500 }
            NumberAnimation { target: logo; property: "scale"; to: 1; duration: 1000; easing.type: Easing.OutBack }
            ScriptAction { script: { shower.play(); beat.start(); } }
        }
        SequentialAnimation {
            id: beat
            loops: Animation.Infinite
            ScaleAnimator { target: logo; from: 1; to: 1.1; duration: 1000 }
            ScaleAnimator { target: logo; from: 1.1; to: 1; duration: 1000 }
        }
    }
    Lettering {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 420
        width: Math.min(implicitWidth, scene.width * 0.8)
        text: Theme.buttonText(Tr.text("sticker.album_finished"))
        size: 84
        arc: 0.08
    }
    Plate {
        look: "pill plain"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 536
        width: words.width + 44
        height: 40

        Label { id: words; anchors.centerIn: parent; text: Tr.text("sticker.album_finished_text") }
    }
    DefaultButton {
        id: on
        anchors.horizontalCenter: parent.horizontalCenter
        y: 604
        width: Math.max(340, implicitWidth)
        hero: true
        text: Tr.text("sticker.to_reward")
        onClicked: {
            StickerScenes.playCloseSound();
            StickerScenes.open("collectionfinishedrewardscene");
            scene.closeScene();
        }
    }
}
