import QtQuick
import Casino.SpinBot
import Casino.Ui

/// The workshop: the bot dozes in the dark, and the lights go on while it plays.
FeatureScene {
    id: scene

    readonly property bool running: SpinBot.status.active
    property real light: running ? 1 : 0
    property string hint: "spinbot.header_inactive_greeting" + (1 + Math.floor(Math.random() * 2))

    function win(amount: string) {
        announce(Tr.text("spinbot.win", {amount: amount}));
        if (celebration.running)
            return;
        reels.turning = true;
        celebration.start();
        chips.play();
        sounds.playAsOneShot("big_chip_fall_short1");
        sounds.playAsOneShot("wheel_field1");
        sounds.playAsOneShot("ww_win" + (1 + Math.floor(Math.random() * 3)));
    }
    function announce(words: string) {
        banner.text = Theme.buttonText(words);
        announcement.restart();
    }

    title: Tr.text("spinbot.feature_name")
    backdrop: "spinbot/workshop"
    help: "spinbot/scenes/spinbothelpscene"
    onEnteredChanged: if (entered) SpinBot.enter()
    // When the screen opens in the middle of a run, the reels rest until the next win.
    onRunningChanged: {
        if (!entered)
            return;
        reels.turning = running;
        if (running)
            announce(Tr.text("spinbot.feature_name"));
        else
            celebration.stop();
    }

    Behavior on light {
        enabled: scene.entered
        NumberAnimation { duration: 2000 }
    }
    Connections {
        target: SpinBot
        enabled: scene.entered
        function onWon(amount) {
            scene.win(amount);
        }
    }
    Timer {
        running: !scene.running
        repeat: true
        interval: 15000
        onTriggered: scene.hint = "spinbot.header_inactive" + (1 + Math.floor(Math.random() * 12))
    }
    PauseAnimation { id: celebration; duration: 2400 }
    SequentialAnimation {
        id: announcement
        OpacityAnimator { target: banner; to: 1; duration: 1500; easing.type: Easing.OutQuint }
        OpacityAnimator { target: banner; to: 0; duration: 1500; easing.type: Easing.InQuint }
    }
    Jukebox {
        id: sounds
        associatedFeature: "idle-slot"
        Track { name: "ww_spin_stop"; address: "sounds/sfx/ww_spin_stop" }
        Track { name: "big_chip_fall_short1"; address: "spinbot/sounds/big_chip_fall_short1" }
        Track { name: "wheel_field1"; address: "spinbot/sounds/wheel_field1" }
        Track { name: "ww_win1"; address: "spinbot/sounds/ww_win1" }
        Track { name: "ww_win2"; address: "spinbot/sounds/ww_win2" }
        Track { name: "ww_win3"; address: "spinbot/sounds/ww_win3" }
    }

    header: Wallet {
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        canGetMore: false
    }
    world: [
        Rays {
            visible: celebration.running
            x: 130
            y: -40
            width: 800
            height: 800
        },
        SkinableImage { x: 270; y: 150; address: "spinbot/machine" },
        SpinBotReels { id: reels; x: 371; y: 277; winning: celebration.running },
        SpinBotFigure { x: 700; y: 136; awake: scene.running; winning: celebration.running },
        ParticleFlight {
            id: chips
            x: 200
            y: 60
            width: 660
            height: 540
            mode: ParticleFlight.Fountain
            points: [Qt.point(330, 440)]
            reach: Qt.size(560, 380)
            pictures: ["icons/chips"]
            size: 46
            spawnCount: 18
        },
        SkinableImage {
            x: -200
            y: -240
            width: 1680
            height: 960
            address: "spinbot/night"
            opacity: 1 - scene.light
            visible: opacity > 0
        },
        Lettering {
            id: banner
            x: 530 - width / 2
            y: scene.barred ? 100 : 74
            width: Math.min(implicitWidth, 560)
            size: 60
            arc: 0.12
            opacity: 0
            scale: 1.2
        },
        Plate {
            id: bubble
            visible: !scene.running
            look: "tip"
            x: 330
            y: 100
            width: 420
            height: words.height + 36

            Plate {
                look: "tip tail"
                z: -1
                x: parent.width - 12
                y: parent.height / 2 - 9
                width: 18
                height: 18
                rotation: 45
            }
            Label {
                id: words
                x: 22
                y: 18
                width: parent.width - 44
                text: Tr.text(scene.hint)
                font.pixelSize: Theme.size.section
                horizontalAlignment: Text.AlignHCenter
            }
        },
        Panel {
            x: 24
            y: 604
            width: 1232
            height: 92

            DefaultButton {
                x: 16
                y: 16
                width: 228
                height: 60
                icon: "icons/settings"
                text: Tr.text("spinbot.settings")
                onClicked: SpinBot.showSettings()
            }
            DefaultButton {
                x: 254
                y: 16
                width: 228
                height: 60
                icon: "spinbot/medal normal"
                text: Tr.text("spinbot.summary")
                follows: SpinBot.summing
                onClicked: SpinBot.showHistory()
            }
            Well {
                x: 496
                y: 14
                width: 146
                height: 64

                Label {
                    y: 6
                    width: parent.width
                    text: Tr.text("spinbot.bet")
                    font.pixelSize: Theme.size.small
                    horizontalAlignment: Text.AlignHCenter
                }
                Amount {
                    x: 12
                    y: 26
                    width: parent.width - 24
                    text: SpinBot.status.betText
                    color: Ink.main
                    font.pixelSize: 27
                    horizontalAlignment: Text.AlignHCenter
                }
            }
            Well {
                x: 652
                y: 14
                width: 336
                height: 64

                Label { x: 26; width: 84; height: parent.height; text: Tr.text("spinbot.won"); verticalAlignment: Text.AlignVCenter }
                Amount {
                    x: 112
                    width: 158
                    height: parent.height
                    text: SpinBot.status.wonText
                    font.pixelSize: 40
                    horizontalAlignment: Text.AlignHCenter
                    verticalAlignment: Text.AlignVCenter
                }
                SkinableImage { x: 278; y: 8; width: 48; height: 48; address: "icons/chips" }
            }
            DefaultButton {
                visible: !scene.running
                x: 1000
                y: 11
                width: 216
                height: 70
                kind: DefaultButton.Primary
                text: Tr.text("spinbot.start")
                follows: SpinBot.switching
                onClicked: SpinBot.showSettings()
            }
            SpinBotStop {
                visible: scene.running
                x: 1000
                y: 11
                width: 216
                height: 70
                onClicked: {
                    SpinBot.stopSpinBot();
                    sounds.playTrack("ww_spin_stop");
                }
            }
        }
    ]
}
