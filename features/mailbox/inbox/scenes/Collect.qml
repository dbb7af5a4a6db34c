pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// An envelope tears open, and its rewards bounce out one after another. A tap brings the next.
Scene {
    id: scene

    readonly property var rewards: RewardHelper.of(parameter.rewards)
    property int current: -1
    readonly property var reward: rewards[current]
    /// Half tones above the first chime.
    readonly property var notes: [0, 2, 4, 5, 7, 9, 11, 12]

    function showNext() {
        if (current + 1 >= rewards.length)
            return closeScene();
        current++;
        Sounds.playOneShot("mailbox/chime", AudioChannels.SFX, 1, Math.pow(2, notes[Math.min(current, notes.length - 1)] / 12));
        sparks.kill();
        sparks.play();
        showing.restart();
    }
    function hurry() {
        if (!showing.running)
            return;
        showing.stop();
        leaving.start();
    }

    needs: ["rewards"]
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }

    Keys.onEscapePressed: hurry()
    Keys.onBackPressed: hurry()

    Cover { light: 0 }
    Cover { light: 0.9 }
    Rays { x: (scene.width - width) / 2; y: 290 - height / 2; width: 1400; height: 1400; opacity: 1 - strip.opacity }
    Glow { x: (scene.width - width) / 2; y: 40; width: 700; height: 500; color: Theme.color.glowValue; opacity: 0.8 * prize.scale }
    Row {
        x: Theme.space.edge + Stage.notch
        y: 14
        spacing: 18
        enabled: false

        Wallet { width: 270; canGetMore: false }
        WalletJoker { width: 130; canGetMore: false }
    }
    ParticleFlight {
        id: sparks
        anchors.fill: parent
        mode: ParticleFlight.Fountain
        points: [Qt.point(scene.width / 2, 580)]
        pictures: ["icons/star", "icons/shining star"]
        size: 34
        spawnCount: 16
        reach: Qt.size(900, 520)
        shortest: 900
        longest: 1400
    }
    Item {
        id: prize
        x: (scene.width - width) / 2
        y: 90
        width: 560
        height: 480
        scale: 0
        transformOrigin: Item.Bottom

        RewardPicture {
            id: picture
            x: 150
            width: 260
            height: 260
            reward: scene.reward
            roomy: true
            counted: true
        }
        Lettering {
            visible: !picture.saysAll
            anchors.horizontalCenter: parent.horizontalCenter
            y: 308 - height / 2
            width: Math.min(implicitWidth, prize.width)
            text: (
                Markup.plain(scene.reward?.amountText ?? "") === scene.reward?.amountText ? scene.reward?.amountText
                    : scene.reward?.amountPlain
            )
                ?? ""
            size: 92
        }
        Plate {
            look: "pill plain"
            visible: name.text !== ""
            anchors.horizontalCenter: parent.horizontalCenter
            y: 372
            width: name.width + 48
            height: 44

            Headline { id: name; anchors.centerIn: parent; text: scene.reward?.name ?? "" }
        }
    }
    SkinableImage {
        id: envelope
        x: (scene.width - width) / 2
        y: 260
        width: 340
        height: 210
        address: "mailbox/envelope"

        SkinableImage { id: strip; address: "mailbox/envelope strip"; transformOrigin: Item.BottomRight }
    }
    PageDots {
        visible: scene.rewards.length > 1
        enabled: false
        x: (scene.width - width) / 2
        y: 36
        count: scene.rewards.length
        current: Math.max(0, scene.current)
    }
    TapPlate {
        id: next
        anchors.fill: parent
        animate: false
        clickSound: false
        onTapped: scene.hurry()

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("div.next")
        Accessible.onPressAction: next.click()
    }

    SequentialAnimation {
        running: true
        onFinished: scene.showNext()

        NumberAnimation {
            target: envelope
            property: "scale"
            from: 0.3
            to: 1.2
            duration: Theme.motion.popupIn
            easing.type: Easing.OutBack
        }
        ScriptAction { script: Sounds.playOneShot("mailbox/tear") }
        NumberAnimation { target: strip; property: "rotation"; to: 24; duration: 240; easing.type: Easing.InQuad }
        ParallelAnimation {
            NumberAnimation { target: strip; property: "x"; to: 220; duration: 240 }
            NumberAnimation { target: strip; property: "y"; to: -200; duration: 240 }
            NumberAnimation { target: strip; property: "opacity"; to: 0; duration: 240 }
            NumberAnimation { target: envelope; property: "y"; to: 496; duration: 240; easing.type: Easing.InOutQuad }
            NumberAnimation { target: envelope; property: "scale"; to: 0.9; duration: 240 }
        }
    }
    SequentialAnimation {
        id: showing
        onFinished: leaving.start()

        NumberAnimation { target: prize; property: "scale"; from: 0; to: 1; duration: 500; easing.type: Easing.OutBounce }
        PauseAnimation { duration: 2000 }
    }
    SequentialAnimation {
        id: leaving
        onFinished: scene.showNext()

        ScriptAction { script: RewardFlights.send([scene.reward], picture) }
        NumberAnimation { target: prize; property: "scale"; to: 0; duration: 100 }
        PauseAnimation { duration: scene.current === scene.rewards.length - 1 ? Theme.motion.fly : 0 }
    }
}
