import QtQuick
import Casino.Stickers
import Casino.Ui

/// One sticker, large. A finger turns it.
Scene {
    id: scene

    readonly property stickerObject record: StickerCollection.stickerIn(parameter.stickerObject)

    function goBack() {
        StickerScenes.playCloseSound();
        closeScene();
    }

    needs: ["stickerObject"]
    Keys.onEscapePressed: goBack()
    Keys.onBackPressed: goBack()
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }

    Cover { light: scene.record.isCollected ? 0.9 : 0.33 }
    Item {
        anchors.fill: parent
        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("div.close")
        Accessible.onPressAction: scene.goBack()

        TapArea { onTapped: scene.goBack() }
    }
    Rays {
        visible: scene.record.isCollected
        anchors.centerIn: parent
        width: 1300
        height: 1300
        opacity: 0.7
    }
    ParticleFlight {
        anchors.fill: parent
        visible: scene.record.isCollected
        mode: ParticleFlight.Falling
        points: [Qt.point(width / 2, -40)]
        pictures: ["stickercollection/graphics/common/icon-star"]
        size: 30
        spawnCount: 12
        spread: width / 2
        interval: 300
        shortest: 3000
        longest: 5000
        Component.onCompleted: if (visible) play()
    }
    Plate {
        look: "pill"
        visible: head.text !== ""
        anchors.horizontalCenter: parent.horizontalCenter
        y: 26
        width: head.implicitWidth + 56
        height: 52

        Label {
            id: head
            anchors.centerIn: parent
            font.pixelSize: Theme.size.title
            text: !scene.record.isCollected ? Tr.text("sticker.play_to_locate")
                : scene.record.duplicates > 0 ? Tr.text("sticker.duplicates", {amount: scene.record.duplicates}) : ""
        }
    }
    Sticker {
        id: card

        property real tilt: 0
        property real leaning: Math.random() < 0.5 ? 30 : -30

        anchors.horizontalCenter: parent.horizontalCenter
        y: 132
        width: 360
        record: scene.record
        badges: true
        gaps: true
        rotation: leaning + tilt
        scale: 0
        Accessible.role: Accessible.Graphic
        Accessible.name: Tr.text("sticker.turn_it")

        ParallelAnimation {
            running: true
            NumberAnimation { target: card; property: "scale"; to: 1; duration: 750; easing.type: Easing.OutBack }
            NumberAnimation { target: card; property: "leaning"; to: 0; duration: 750; easing.type: Easing.OutBack }
        }
        SequentialAnimation {
            id: greeting
            running: scene.record.isCollected
            PauseAnimation { duration: 850 }
            NumberAnimation { target: card; property: "turn"; to: -30; duration: 800; easing.type: Easing.InOutSine }
            NumberAnimation { target: card; property: "turn"; to: 30; duration: 1600; easing.type: Easing.InOutSine }
            NumberAnimation { target: card; property: "turn"; to: 0; duration: 800; easing.type: Easing.InOutSine }
        }
        ParallelAnimation {
            id: back
            NumberAnimation { target: card; property: "turn"; to: 0; duration: 300; easing.type: Easing.OutQuad }
            NumberAnimation { target: card; property: "tilt"; to: 0; duration: 300; easing.type: Easing.OutQuad }
        }
        MouseArea {
            property point last

            anchors.fill: parent
            preventStealing: true
            onPressed: mouse => {
                greeting.stop();
                back.stop();
                last = mapToItem(scene, mouse.x, mouse.y);
            }
            onPositionChanged: mouse => {
                const now = mapToItem(scene, mouse.x, mouse.y);
                card.turn += 0.2 * (now.x - last.x);
                card.tilt += 0.2 * (now.y - last.y);
                last = now;
            }
            onReleased: back.start()
            onCanceled: back.start()
        }
    }
    CloseButton { x: parent.width - width - Theme.space.edge - Stage.notch; y: 12; onClicked: scene.goBack() }
}
