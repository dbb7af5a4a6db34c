pragma ComponentBehavior: Bound

import QtQuick
import Casino.Cards
import Casino.Ui

/// A small fairground machine that spare cards feed: one reel, and always a prize.
FeatureScene {
    id: scene

    property var prizes: []
    property bool runs: false
    /// The prize has come out, and waits.
    property bool won: false
    readonly property int cell: 150
    readonly property var colors: AssetManager.palette("symbols")

    /// Fills the reel for the next spin.
    function refill() {
        won = false;
        prizes = QuickWins.reel(20);
        strip.y = 40;
        fadeIn.restart();
    }

    title: Tr.text("symbols.quick_win")
    backdrop: "symbols/fair"
    needed: 960
    help: "symbols/scenes/info"
    Component.onCompleted: {
        if (QuickWins.loading.state === Loading.Ready)
            refill();
        QuickWins.loadPrizes();
    }

    world: [
        Glow { x: 640 - 330; y: 340 - 330; width: 660; height: 660; opacity: 0.7 },
        Rays { x: 640 - 520; y: 340 - 520; width: 1040; height: 1040; visible: scene.won },
        SkinableImage {
            id: hat
            x: 640 - 74
            y: 62
            z: 4
            width: 148
            height: 148
            address: "symbols/hat"
            transformOrigin: Item.Bottom
        },
        SkinableImage {
            id: machine

            property int lit: 0

            x: 440
            y: 110
            address: "symbols/quickwin/machine " + lit

            Timer {
                interval: scene.won ? 160 : 420
                repeat: true
                running: scene.runs || scene.won
                onTriggered: machine.lit = 1 - machine.lit
            }
            Item {
                x: 70
                y: 132
                width: 260
                height: 230
                clip: true

                Item {
                    id: strip
                    y: 40
                    width: 260

                    Repeater {
                        model: scene.prizes

                        Item {
                            id: field

                            required property var modelData
                            required property int index

                            y: index * scene.cell
                            width: 260
                            height: scene.cell

                            RewardPicture { x: 80; y: 4; width: 100; height: 100; reward: field.modelData; counted: true }
                            Caption {
                                x: 20
                                y: 106
                                width: 220
                                height: 32
                                text: field.modelData.amountPlain
                                size: 28
                                family: Theme.font.display
                                color: scene.colors.value
                            }
                        }
                    }
                }
            }
            SkinableImage { x: 70; y: 132; address: "symbols/quickwin/glass" }
            Caption {
                x: 100
                y: 391
                width: 200
                height: 40
                text: Symbols.status.quickWinAmount + "x"
                size: 32
                family: Theme.font.display
                color: scene.colors.value
            }
        },
        LoadingView {
            x: 340
            y: 200
            z: 2
            width: 600
            height: 240
            rows: false
            overArt: true
            loading: QuickWins.loading
            visible: scene.prizes.length === 0
        },
        DefaultButton {
            x: 640 - width / 2
            y: 622
            width: 320
            hero: true
            hidden: scene.won
            busy: scene.runs || QuickWins.spinning.busy
            text: Tr.text("symbols.spin")
            follows: QuickWins.spinning
            onClicked: QuickWins.spin()
        },
        // The prize grows out of the machine.
        Item {
            id: stage
            z: 3
            anchors.fill: parent
            visible: scene.won

            RewardItem {
                id: prize
                x: 640 - width / 2
                y: 372 - height / 2
                best: true
                reward: scene.prizes[scene.prizes.length - 1] ?? null
            }
            DefaultButton {
                x: 640 - width / 2
                y: 622
                width: 320
                hero: true
                text: Tr.text("symbols.collect")
                follows: QuickWins.winning
                onClicked: QuickWins.collect()
            }
        }
    ]

    Connections {
        target: QuickWins
        function onRestocked() {
            if (!scene.runs && !scene.won)
                scene.refill();
        }
    }
    Connections {
        target: QuickWins.spinning
        function onSucceeded() {
            scene.prizes = scene.prizes.slice(0, 20).concat([QuickWins.prize]);
            run.restart();
        }
    }
    Connections {
        target: QuickWins.winning
        function onSucceeded() {
            scene.refill();
            QuickWins.loadPrizes(); // they may be others for the next spin
        }
    }
    SequentialAnimation {
        id: run

        ScriptAction {
            script: {
                scene.runs = true;
                music.playTrack("Spin Music");
            }
        }
        ParallelAnimation {
            SequentialAnimation {
                loops: 4
                RotationAnimation { target: hat; property: "rotation"; to: -8; duration: 125 }
                RotationAnimation { target: hat; property: "rotation"; to: 8; duration: 250 }
                RotationAnimation { target: hat; property: "rotation"; to: 0; duration: 125 }
            }
        }
        ScriptAction { script: music.playTrack("Spin") }
        NumberAnimation { target: strip; property: "y"; from: 40; to: 40 - 20 * scene.cell; duration: 6000; easing.type: Easing.OutCubic }
        ScriptAction {
            script: {
                scene.runs = false;
                scene.won = true;
                music.fadeOut("Spin", 1);
                music.stopTrack("Spin Music");
                music.playTrack("Win");
            }
        }
        ParallelAnimation {
            SequentialAnimation {
                NumberAnimation { target: hat; property: "y"; to: -20; duration: 220; easing.type: Easing.OutQuad }
                NumberAnimation { target: hat; property: "y"; to: 62; duration: 280; easing.type: Easing.OutBounce }
            }
            NumberAnimation { target: prize; property: "scale"; from: 0.2; to: 1.3; duration: 500; easing.type: Easing.OutBack }
        }
    }
    NumberAnimation { id: fadeIn; target: strip; property: "opacity"; from: 0; to: 1; duration: 1000 }
    Jukebox {
        id: music
        associatedFeature: Symbols.name

        Track { name: "Spin Music"; address: "symbols/sound/fair"; loop: true; volume: 0.6 }
        Track { name: "Spin"; address: "symbols/sound/whirr" }
        Track { name: "Win"; address: "symbols/sound/fanfare" }
    }
}
