pragma ComponentBehavior: Bound

import QtQuick
import Casino.Bingo
import Casino.Ui

/// A game: the balls roll by, and the player hits their numbers. Who comes back finds it as far as it has got.
FeatureScene {
    id: scene

    /// "ready", "countdown", "drawing", "over", then "won".
    property string phase: "ready"
    property int count: 3
    readonly property bool lucky: game.hitCount > 0
    readonly property string letters: Tr.text("blitzbingo.title").toUpperCase()
    /// Stays on the game that was played, also when the next one has begun.
    property bingoData game: BlitzBingoEvent.data
    /// All balls are drawn. The last ones can still be hit.
    readonly property bool complete: game.complete

    function begin() {
        if (!BlitzBingoEvent.collectableOrStarted)
            return;
        phase = game.complete ? "over" : game.drawnBalls === 0 ? "countdown" : "drawing";
    }
    function countDown() {
        if (count < 0) {
            phase = "drawing";
            BlitzBingoEvent.drawBall();
            return;
        }
        number.show(count);
        --count;
        jukebox.playTrack(count === 0 ? "End" : "Step");
    }

    title: Tr.text("blitzbingo.title")
    backdrop: "blitzbingo/hall"
    high: true
    seeThrough: false
    onCompleteChanged: if (complete && phase === "drawing") beat.restart() // the news may come late
    Component.onCompleted: {
        if (!BlitzBingoEvent.active) {
            closeScene();
            return;
        }
        game = BlitzBingoEvent.data;
        jukebox.playTrack("Lightning");
        begin();
    }

    Connections {
        target: BlitzBingoEvent

        function onUpdated() {
            if (!BlitzBingoEvent.collectableOrStarted)
                return;
            scene.game = BlitzBingoEvent.data;
            if (scene.phase === "ready")
                scene.begin();
        }
    }
    Connections {
        target: BlitzBingoEvent.collecting

        function onSucceeded() {
            scene.seeThrough = true; // the chips fly to the wallet below
            scene.finishVisit();
        }
    }
    Timer {
        interval: 1000
        repeat: true
        triggeredOnStart: true
        running: scene.entered && scene.phase === "countdown"
        onTriggered: scene.countDown()
    }
    Timer {
        id: beat
        interval: Math.max(1, scene.game.ballDrawOffset) * 1000
        repeat: true
        running: scene.phase === "drawing"
        onTriggered: {
            if (scene.complete)
                scene.phase = "over";
            else if (BlitzBingoEvent.collectableOrStarted)
                BlitzBingoEvent.drawBall();
            else
                scene.closeScene(); // the game was ended elsewhere, and no ball comes any more
        }
    }
    Timer {
        interval: 1500
        running: scene.phase === "over"
        onTriggered: {
            scene.phase = "won";
            jukebox.playTrack("Win");
        }
    }
    Jukebox {
        id: jukebox
        associatedFeature: BlitzBingoEvent.name

        Track { name: "Lightning"; address: "blitzbingo/Assets/sounds/lightning01" }
        Track { name: "Step"; address: "blitzbingo/Assets/sounds/countdown_step" }
        Track { name: "End"; address: "blitzbingo/Assets/sounds/countdown_end" }
        Track { name: "Ball"; address: "blitzbingo/Assets/sounds/release_ball" }
        Track { name: "Letter"; address: "blitzbingo/letter" }
        Track { name: "Win"; address: "blitzbingo/win" }
    }

    component Stat: Plate {
        id: stat

        property string name
        property string count
        property string chips

        look: "well"
        width: 284
        height: chips ? 104 : 54

        Headline {
            x: 20
            y: stat.chips ? 12 : 0
            width: 150
            height: stat.chips ? 36 : 54
            text: stat.name
            verticalAlignment: Text.AlignVCenter
        }
        Headline {
            x: 184
            y: stat.chips ? 12 : 0
            width: 80
            height: stat.chips ? 36 : 54
            text: stat.count
            font.pixelSize: Theme.size.amount
            horizontalAlignment: Text.AlignRight
            verticalAlignment: Text.AlignVCenter
        }
        SkinableImage { visible: stat.chips; x: 18; y: 55; width: 36; height: 36; address: "icons/chips" }
        Amount {
            visible: stat.chips
            x: 60
            y: 52
            width: 204
            height: 42
            text: stat.chips
            font.pixelSize: 34
            horizontalAlignment: Text.AlignRight
            verticalAlignment: Text.AlignVCenter
        }
    }

    world: [
        Repeater {
            model: 9

            DrumBall { lively: attention.paid && scene.entered && scene.phase !== "won" }
        },
        SkinableImage { x: 25; y: 190; address: "blitzbingo/drum glass" },
        Item {
            x: 993
            y: 525

            SkinableImage { address: "blitzbingo/discharge 0"; visible: !other.visible }
            SkinableImage { id: other; address: "blitzbingo/discharge 1"; visible: false }
            Timer { interval: 130; repeat: true; running: attention.paid && scene.entered; onTriggered: other.visible = !other.visible }
        },
        BingoRail {
            readonly property int drawn: scene.game.drawnBalls

            x: 380
            balls: scene.game.playedFields
            onDrawnChanged: if (scene.phase === "drawing") jukebox.playTrack("Ball")
        },
        SkinableImage {
            x: 358
            y: 114
            address: "blitzbingo/ticket"

            Repeater {
                model: 5

                Caption {
                    required property int index
                    x: 34 + index * 100
                    y: 34
                    width: 96
                    height: 42
                    text: scene.letters[index]
                    size: 32
                    color: AssetManager.color("blitzbingo/palette/letter" + index)
                }
            }
            Repeater {
                model: RecordModel { records: scene.game.fields; key: "number" }

                TicketField {
                    visible: scene.phase !== "won"
                    x: 34 + record.column * 100
                    y: 84 + record.row * 100
                    z: hit ? 1 : 0
                    over: scene.phase === "over" || scene.phase === "won"
                    letter: scene.letters[Math.max(0, record.letter)]
                    onClicked: BlitzBingoEvent.hitField(record.number)
                    onStruck: {
                        jukebox.playAsOneShot("Lightning");
                        flash.restart();
                    }
                    onLinedChanged: if (lined) jukebox.playAsOneShot("Letter")
                }
            }
        },
        Panel {
            x: 940
            y: 134
            width: 316
            height: 356

            Plate {
                x: 16
                y: 16
                width: 284
                height: 140
                look: "offer"

                Glow { id: light; x: -10; y: -10; width: 304; height: 160; opacity: scene.game.hasBingo ? 0.7 : 0 }
                OpacityAnimator {
                    id: flash
                    target: light
                    from: 1
                    to: scene.game.hasBingo ? 0.7 : 0
                    duration: 1000
                    easing.type: Easing.OutQuart
                }
                Headline { x: 20; y: 16; width: 150; text: Tr.text("blitzbingo.title"); font.pixelSize: 28 }
                Headline {
                    x: 170
                    y: 14
                    width: scene.game.hasBingo ? 52 : 94
                    text: scene.game.hasBingo ? 1 : 0
                    font.pixelSize: Theme.size.amount
                    horizontalAlignment: Text.AlignRight
                }
                Tick { x: 232; y: 16; visible: scene.game.hasBingo }
                SkinableImage { x: 16; y: 70; width: 52; height: 52; address: "icons/chips" }
                Amount {
                    x: 74
                    y: 64
                    width: 190
                    height: 60
                    text: scene.game.bingoText.length > 13 ? scene.game.bingoShortText : scene.game.bingoText
                    font.pixelSize: 46
                    horizontalAlignment: Text.AlignRight
                    verticalAlignment: Text.AlignVCenter
                }
            }
            Stat { x: 16; y: 170; name: Tr.text("blitzbingo.hits"); count: scene.game.hitCount; chips: scene.game.hitBonusText }
            Stat { x: 16; y: 286; name: Tr.text("blitzbingo.missed"); count: scene.game.missCount }
        },
        Item {
            id: number

            function show(value: int) {
                digit.address = "blitzbingo/Assets/game_layer/countdown_" + value;
                punch.restart();
            }

            x: 640
            y: 434
            scale: 0
            opacity: scene.phase === "countdown" ? 1 : 0

            Behavior on opacity { NumberAnimation { duration: 500 } }
            SkinableImage { id: digit; anchors.centerIn: parent }
            NumberAnimation {
                id: punch
                target: number
                property: "scale"
                from: 1.7
                to: 1
                duration: 400
                easing.type: Easing.OutBack
            }
        },
        // A hint below the counters, where it covers no number: for beginners, and while the last balls can still be
        // hit.
        Plate {
            look: "toast"
            x: 940
            y: 684 - height
            width: 316
            height: advice.height + 28
            opacity: scene.phase === "countdown" || (scene.phase === "drawing" && (scene.complete || !scene.lucky)) ? 1 : 0
            visible: opacity > 0

            Behavior on opacity { OpacityAnimator { duration: 500 } }

            Paragraph {
                id: advice
                x: 16
                y: 14
                width: parent.width - 32
                text: Tr.text(scene.complete ? "blitzbingo.last_ball" : "blitzbingo.help_hit")
                color: Ink.main
                horizontalAlignment: Text.AlignHCenter
            }
        },
        Item {
            x: 640
            y: 420
            visible: scene.phase === "won"
            scale: visible ? 1 : 0.4

            Behavior on scale { NumberAnimation { duration: Theme.motion.popupIn; easing.type: Easing.OutBack } }
            Rectangle { x: -257; y: -227; width: 514; height: 510; radius: 18; color: AssetManager.color("blitzbingo/palette/plate") }
            Rays { x: -230; y: -300; width: 460; height: 460; opacity: 0.6 }
            SkinableImage { x: -84; y: -214; width: 168; height: 168; address: "blitzbingo/tile" }
            Headline {
                x: -220
                y: -42
                width: 440
                text: Tr.text(scene.lucky ? "blitzbingo.won" : "blitzbingo.no_win")
                color: AssetManager.color("blitzbingo/palette/light")
                font.pixelSize: Theme.size.popup
                horizontalAlignment: Text.AlignHCenter
            }
            Row {
                visible: scene.lucky
                x: -width / 2
                y: 6
                spacing: Theme.space.tile

                SkinableImage { anchors.verticalCenter: parent.verticalCenter; width: 76; height: 76; address: "icons/chips" }
                Lettering { width: Math.min(implicitWidth, 380); text: scene.game.totalText; size: 88 }
            }
            DefaultButton {
                id: end
                x: -170
                y: 156
                width: 340
                hero: true
                interactable: false // for a moment, because a tap may still be meant for a number below it
                text: Tr.text(scene.lucky ? "blitzbingo.collect" : "div.ok")
                follows: BlitzBingoEvent.collecting
                onClicked: BlitzBingoEvent.collect()

                Timer { interval: 1200; running: scene.phase === "won"; onTriggered: end.interactable = true }
            }
        }
    ]

    Attention { id: attention }
}
