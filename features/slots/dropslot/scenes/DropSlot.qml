import QtQuick
import Casino.DropSlot
import Casino.Play
import Casino.Ui

/// A bag falls into the light, bursts, and leaves its prize, which is collected by a tap or by itself.
Scene {
    id: scene

    readonly property dropData drop: DropSlot.dropOf(parameter.dropData)
    readonly property var reward: drop.hasReward ? RewardHelper.of(drop.reward)[0] : undefined
    /// "falling", then "open".
    property string phase: "falling"
    property bool hasFailed: false
    /// A race goes on beside the game. No rounds run until the drop is collected, so that happens sooner then.
    property bool racing: false

    function showReward() {
        if (phase === "open")
            return;
        fall.stop();
        phase = "open";
        jukebox.playTrack("Jingle");
        burst.play();
        opening.start();
        byItself.start();
    }
    function collect() {
        byItself.stop();
        if (!DropSlot.collecting.busy)
            DropSlot.collect(drop);
    }

    needs: ["dropData"]
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }
    Component.onCompleted: {
        racing = PlayScene.isRacing();
        if (!drop.hasReward)
            closeScene();
    }

    Keys.onEscapePressed: phase === "falling" ? showReward() : hasFailed ? closeScene() : collect()
    Keys.onBackPressed: phase === "falling" ? showReward() : hasFailed ? closeScene() : collect()

    Cover { light: 0.5 }
    TapArea {
        // not at once: the first tap may have been meant for the game
        visible: scene.phase === "falling" && header.opacity > 0
        onTapped: scene.showReward()

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("dropslot.open")
        Accessible.onPressAction: scene.showReward()
    }
    ParticleFlight {
        id: burst
        anchors.fill: parent
        mode: ParticleFlight.Fountain
        points: [Qt.point(scene.width / 2, scene.height / 2 + 60)]
        pictures: ["icons/joker", "icons/trophy", "icons/chips"]
        reach: Qt.size(1100, 620)
        spawnCount: 30
        size: 62
    }
    Item {
        id: world
        anchors.centerIn: parent
        width: 760
        height: 720

        Glow { anchors.centerIn: parent; width: 980; height: 760; color: Theme.color.glowValue; opacity: 0.9 }
        Rays { anchors.centerIn: parent; width: 1100; height: 1100; opacity: scene.phase === "open" ? 0.9 : 0.45 }
        SkinableImage { x: 130; y: 500; width: 500; visible: scene.phase === "falling"; address: "dropslot/ground" }
        Lettering {
            id: header
            anchors.horizontalCenter: parent.horizontalCenter
            y: 36
            width: Math.min(implicitWidth, 740)
            text: Theme.buttonText(Tr.text("dropslot.title"))
            size: 76
            arc: 0.08
            opacity: 0
        }
        SkinableImage {
            id: bag
            x: 230
            y: -420
            width: 300
            height: 300
            address: "dropslot/bag"
            transformOrigin: Item.Bottom
            visible: scene.phase === "falling"
            transform: Scale { id: squash; origin.x: 150; origin.y: 290 }
        }
        Item {
            id: prize

            /// Its way up and down around its place.
            property real lift

            x: 220
            y: 168 + lift
            width: 320
            height: 290
            visible: scene.phase === "open"

            RewardPicture { anchors.fill: parent; reward: scene.reward; counted: told.amount !== "" }
            SequentialAnimation on lift {
                running: prize.visible
                loops: Animation.Infinite
                NumberAnimation { from: -10; to: 10; duration: 1100; easing.type: Easing.InOutSine }
                NumberAnimation { from: 10; to: -10; duration: 1100; easing.type: Easing.InOutSine }
            }
        }
        Plate {
            id: words
            look: "pill"
            visible: scene.phase === "open"
            anchors.horizontalCenter: parent.horizontalCenter
            y: 472
            width: told.width + 96
            height: 92

            // Amount and name have a line each, so that neither is squeezed.
            Column {
                id: told

                readonly property string amount: scene.reward && scene.reward.amountOnCard !== "1" ? scene.reward.amountOnCard : ""

                anchors.centerIn: parent
                width: Math.min(640, Math.max(120, amountLabel.implicitWidth, nameLabel.implicitWidth))

                Amount {
                    id: amountLabel
                    visible: text !== ""
                    width: parent.width
                    text: told.amount
                    font.pixelSize: Theme.size.big
                    horizontalAlignment: Text.AlignHCenter
                }
                Label {
                    id: nameLabel
                    visible: text !== "" && text !== told.amount
                    width: parent.width
                    text: (told.amount ? scene.reward?.countedName : scene.reward?.name) ?? ""
                    font.pixelSize: told.amount ? Theme.size.tile : Theme.size.title
                    horizontalAlignment: Text.AlignHCenter
                }
            }
        }
        DefaultButton {
            id: button
            visible: scene.phase === "open"
            anchors.horizontalCenter: parent.horizontalCenter
            y: 580
            width: 340
            hero: true
            text: Tr.text(scene.hasFailed ? "play.try_again" : "dropslot.collect")
            follows: DropSlot.collecting
            onClicked: scene.collect()
        }
    }
    CloseButton {
        visible: scene.hasFailed
        x: parent.width - width - Theme.space.edge - Stage.notch
        y: Theme.space.edge
        onClicked: scene.closeScene()
    }

    SequentialAnimation {
        id: fall
        running: scene.drop.hasReward

        ScriptAction { script: jukebox.playTrack("Whistle") }
        PauseAnimation { duration: 250 }
        NumberAnimation { target: bag; property: "y"; to: 250; duration: 620; easing.type: Easing.InQuad }
        ScriptAction { script: jukebox.playTrack("Thud") }
        ParallelAnimation {
            NumberAnimation { target: squash; property: "yScale"; to: 0.68; duration: 90; easing.type: Easing.OutQuad }
            NumberAnimation { target: squash; property: "xScale"; to: 1.24; duration: 90; easing.type: Easing.OutQuad }
            NumberAnimation { target: header; property: "opacity"; to: 1; duration: 200 }
            NumberAnimation { target: header; property: "scale"; from: 0.4; to: 1; duration: 420; easing.type: Easing.OutBack }
        }
        ParallelAnimation {
            NumberAnimation { target: squash; property: "yScale"; to: 1; duration: 420; easing.type: Easing.OutElastic }
            NumberAnimation { target: squash; property: "xScale"; to: 1; duration: 420; easing.type: Easing.OutElastic }
        }
        PauseAnimation { duration: 250 }
        SequentialAnimation {
            loops: 6
            NumberAnimation { target: bag; property: "rotation"; to: 7; duration: 55 }
            NumberAnimation { target: bag; property: "rotation"; to: -7; duration: 55 }
        }
        ScriptAction { script: scene.showReward() }
    }
    ParallelAnimation {
        id: opening
        NumberAnimation { target: header; property: "opacity"; to: 1; duration: 100 }
        NumberAnimation { target: header; property: "scale"; to: 1; duration: 200; easing.type: Easing.OutBack }
        NumberAnimation { target: prize; property: "scale"; from: 0.3; to: 1; duration: 460; easing.type: Easing.OutBack }
        NumberAnimation { target: words; property: "scale"; from: 0.6; to: 1; duration: 380; easing.type: Easing.OutBack }
        NumberAnimation { target: button; property: "scale"; from: 0.6; to: 1; duration: 460; easing.type: Easing.OutBack }
    }
    Timer { id: byItself; interval: scene.racing ? 2500 : 8000; onTriggered: scene.collect() }
    Jukebox {
        id: jukebox
        associatedFeature: DropSlot.name

        Track { name: "Whistle"; address: "dropslot/whistle" }
        Track { name: "Thud"; address: "dropslot/thud" }
        Track { name: "Jingle"; address: "dropslot/jingle" }
    }
    Connections {
        target: DropSlot.collecting

        function onFailed() { scene.hasFailed = true; }
        function onSucceeded() { scene.closeScene(); }
    }
}
