import QtQuick
import Casino.Clubs
import Casino.Ui

/// The great moment of a challenge: the wheel spins, the door swings, and light and chips pour out.
Scene {
    id: scene

    readonly property clubChallengeView view: ClubChallenges.view
    readonly property int safe: view.safe
    property bool hasFailed: false
    readonly property bool moves: ClubChallenges.opening.busy

    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }

    Keys.onEscapePressed: if (!moves) closeScene()
    Keys.onBackPressed: if (!moves) closeScene()

    Cover { light: 0.7 }
    Rays { id: rays; anchors.centerIn: box; width: 1300; height: 1300; opacity: 0 }
    Glow { id: glow; anchors.centerIn: box; width: 900; height: 800; color: Theme.color.glowValue; opacity: 0.2 }
    Lettering {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 24
        width: Math.min(implicitWidth, scene.width * 0.7)
        text: Theme.buttonText(Tr.text("clubs.vault_title"))
        size: 76
        arc: 0.1
    }
    Item {
        id: box
        anchors.horizontalCenter: parent.horizontalCenter
        y: 116
        width: 400
        height: 400

        SkinableImage { anchors.fill: parent; address: "clubs/challenge/vault/img_safe_" + scene.safe + "_open" }
        SkinableImage {
            id: door
            x: 64
            y: 64
            width: 272
            height: 272
            address: "clubs/challenge/vault/door " + scene.safe
            transform: Rotation { id: hinge; origin.x: 0; origin.y: 136; axis { x: 0; y: 1; z: 0 } }

            SkinableImage { id: wheel; anchors.centerIn: parent; width: 130; height: 130; address: "clubs/challenge/vault/wheel" }
        }
        ParticleFlight {
            id: chips
            anchors.fill: parent
            mode: ParticleFlight.Fountain
            points: [Qt.point(200, 240)]
            pictures: ["icons/chips", "icons/chips", "icons/gem"]
            size: 58
            spawnCount: 60
            interval: 25
            reach: Qt.size(900, 420)
        }
    }
    Plate {
        look: "pill plain"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 520
        width: amount.implicitWidth + 104
        height: 66

        SkinableImage { x: 10; y: 4; width: 58; height: 58; address: "icons/chips" }
        Amount { id: amount; x: 78; text: scene.view.chips; font.pixelSize: 50; anchors.verticalCenter: parent.verticalCenter }
    }
    DefaultButton {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 604
        width: Math.max(340, implicitWidth)
        hero: true
        text: Tr.text("clubs.open_vault")
        follows: ClubChallenges.opening
        onClicked: ClubChallenges.openVault()
    }
    CloseButton {
        visible: !scene.moves
        x: scene.width - width - Theme.space.edge - Stage.notch
        y: 12
        onClicked: scene.closeScene()
    }
    SkinableAudioInjector { id: sound; address: "clubs/vault" }
    Connections {
        target: ClubChallenges

        function onChanged() {
            if (scene.hasFailed && scene.view.safeButton !== "open")
                scene.closeScene(); // it was opened all the same
        }
        function onVaultOpened() {
            sound.play();
            opening.start();
        }
    }
    Connections {
        target: ClubChallenges.opening

        function onSucceeded() {
            scene.closeScene();
        }
        function onFailed() {
            scene.hasFailed = true;
        }
    }
    SequentialAnimation {
        id: opening

        NumberAnimation { target: wheel; property: "rotation"; to: 540; duration: 900; easing.type: Easing.InOutCubic }
        ScriptAction { script: chips.play() }
        ParallelAnimation {
            NumberAnimation { target: hinge; property: "angle"; to: -105; duration: 750; easing.type: Easing.OutCubic }
            NumberAnimation { targets: [rays, glow]; property: "opacity"; to: 1; duration: 600 }
        }
    }
}
