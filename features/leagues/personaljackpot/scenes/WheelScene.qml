pragma ComponentBehavior: Bound

import QtQuick
import Casino.PersonalJackpot
import Casino.Ui

/// The draw: number after number, then the summary with its prize.
FeatureScene {
    id: scene

    readonly property point middle: Qt.point(520, 318)
    readonly property var colors: AssetManager.palette("personaljackpot")
    readonly property int total: Math.max(6, PersonalJackpot.numbersTotal)
    readonly property string spinsText: Tr.text(
        lottery.spinsLeft === 1 ? "personaljackpot.one_spin" : "personaljackpot.spins",
        {amount: lottery.spinsLeft}
    )
    readonly property bool playing: lottery.loading.state === Loading.Ready && !lottery.over
    property bool hasFailed: false

    /// What was won is collected on the way out. Where that fails, it waits for the next visit.
    function goBack() {
        if (lottery.over && !hasFailed && !PersonalJackpot.collecting.busy)
            lottery.collect();
        else
            closeScene();
    }
    function sumUp() {
        appear.start();
        jukebox.playTrack(lottery.won ? "Jackpot Win" : "Normal Win");
        if (lottery.won)
            rain.play();
    }

    title: Tr.text("personaljackpot.title")
    backdrop: "personaljackpot/studio"
    night: "#060A2C"
    help: "personaljackpot/scenes/info"
    world: [
        Item {
            id: main
            anchors.fill: parent
            visible: opacity > 0
            opacity: scene.playing ? 1 : 0
            enabled: scene.playing

            Behavior on opacity { NumberAnimation { duration: 500 } }

            Plate {
                look: "panel"
                x: 44
                y: 128
                width: 132
                height: 80

                Label {
                    anchors.fill: parent
                    anchors.margins: 8
                    text: Tr.text("personaljackpot.drawn")
                    fontSizeMode: Text.FixedSize
                    font.family: Theme.font.display
                    font.pixelSize: Theme.size.text
                    horizontalAlignment: Text.AlignHCenter
                    verticalAlignment: Text.AlignVCenter
                }
            }
            Repeater {
                id: rail
                readonly property int sockets: Math.max(10, lottery.drawnBalls.length + lottery.spinsLeft)
                model: sockets

                LuckyBallView {
                    id: drawn

                    required property int index
                    readonly property var ball: lottery.drawnBalls[index]
                    readonly property real angle: Math.PI - 0.86 + index * 1.58 / (rail.sockets - 1)

                    width: Math.min(53, 530 / rail.sockets)
                    x: scene.middle.x + Math.cos(angle) * 316 - width / 2
                    y: scene.middle.y + Math.sin(angle) * 316 - width / 2
                    type: !ball ? LuckyBallView.Empty : ball.hit ? LuckyBallView.Glow : LuckyBallView.Spun
                    number: ball ? ball.number : -1
                    onTypeChanged: if (type !== LuckyBallView.Empty && scene.entered) roll.restart()
                    transform: Translate { id: way }

                    // Out of the pointer and into its place.
                    ParallelAnimation {
                        id: roll
                        NumberAnimation {
                            target: way
                            property: "x"
                            from: scene.middle.x + 190 - drawn.x
                            to: 0
                            duration: 450
                            easing.type: Easing.InOutQuad
                        }
                        NumberAnimation {
                            target: way
                            property: "y"
                            from: scene.middle.y - drawn.y
                            to: 0
                            duration: 450
                            easing.type: Easing.OutBounce
                        }
                        NumberAnimation { target: drawn; property: "rotation"; from: 360; to: 0; duration: 450 }
                    }
                }
            }
            NumberWheel {
                id: wheel
                x: scene.middle.x
                y: scene.middle.y
                onPassed: tick.play()
                onStopped: lottery.turned()
            }
            Item {
                visible: lottery.drawing
                x: scene.middle.x - 62
                y: scene.middle.y - 62
                width: 124
                height: 124

                Accessible.role: Accessible.StaticText
                Accessible.name: scene.spinsText

                Caption { y: 10; width: parent.width; height: 64; text: lottery.spinsLeft; size: 60; color: "#FFFFFF" }
                Caption {
                    x: 8
                    y: 74
                    width: parent.width - 16
                    height: 24
                    text: Tr.text("personaljackpot.spins_left")
                    size: Theme.size.small
                    color: "#FFFFFF"
                }
            }
            TapPlate {
                id: spin
                visible: !lottery.drawing
                look: ""
                x: scene.middle.x - 76
                y: scene.middle.y - 76
                width: 152
                height: 152
                costs: true
                onTapped: lottery.play()

                Accessible.role: Accessible.Button
                Accessible.name: Tr.text(lottery.resumed ? "personaljackpot.go_on" : "personaljackpot.spin")
                Accessible.onPressAction: spin.click()

                SkinableImage { anchors.fill: parent; address: "personaljackpot/spin button" }
                Caption {
                    x: 18
                    y: 40
                    width: parent.width - 36
                    height: 48
                    text: Theme.buttonText(spin.Accessible.name)
                    size: 34
                    color: scene.colors.onGold
                }
                Caption {
                    x: 28
                    y: 88
                    width: parent.width - 56
                    height: 24
                    text: scene.spinsText
                    size: Theme.size.small
                    color: scene.colors.onGold
                }
            }
            Plate {
                look: "panel"
                x: 152
                y: 604
                width: 700
                height: 92

                Label {
                    x: 22
                    width: 118
                    height: parent.height
                    text: Tr.text("personaljackpot.my_numbers")
                    font.family: Theme.font.display
                    font.pixelSize: Theme.size.tile
                    verticalAlignment: Text.AlignVCenter
                }
                Plate { look: "well"; x: 146; y: 8; width: 546; height: 76 }
            }
            Repeater {
                id: own
                readonly property int sockets: Math.max(scene.total, lottery.ownBalls.length)
                model: sockets

                LuckyBallView {
                    id: mine

                    required property int index
                    readonly property var ball: lottery.ownBalls[index]

                    width: Math.min(66, 500 / own.sockets)
                    x: 298 + 546 * (index + 0.5) / own.sockets - width / 2
                    y: 650 - width / 2
                    type: !ball ? LuckyBallView.Empty : ball.hit ? LuckyBallView.Glow : LuckyBallView.Regular
                    number: ball ? ball.number : -1
                    onTypeChanged: if (type === LuckyBallView.Glow) jump.restart()

                    SequentialAnimation {
                        id: jump
                        PauseAnimation { duration: 300 }
                        NumberAnimation { target: mine; property: "scale"; to: 1.4; duration: 180; easing.type: Easing.OutCubic }
                        NumberAnimation { target: mine; property: "scale"; to: 1; duration: 420; easing.type: Easing.OutBounce }
                    }
                }
            }
            PrizeBar {
                // A tablet has more room for it, from the head down to the lower edge.
                readonly property real fit: Math.min(1, scene.width / 1280)

                x: 1280 - 24 / fit - width
                y: 720 - 628 / fit
                height: (696 - y) / scale
                scale: 1 + (1 - fit) * 0.373
                transformOrigin: Item.TopRight
                draw: lottery
                total: scene.total
            }
            Tip {
                visible: !lottery.drawing && !lottery.resumed && lottery.ownBalls.length < 6
                // Beside the drawn numbers and the wheel.
                x: 26
                y: 594 - height
                width: 176
                pointsAt: 152
                below: false
                text: Tr.text("personaljackpot.hint")
            }
        },
        Item {
            id: summary
            anchors.fill: parent
            visible: lottery.over
            opacity: 0

            Rectangle { x: -400; y: -300; width: 2080; height: 1020; color: Theme.color.cover }
            Rays { visible: lottery.won; x: 40; y: -260; width: 1200; height: 1200; opacity: 0.5 }
            Plate {
                look: "panel"
                x: 240
                y: 96
                width: 800
                height: 590

                Lettering {
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 20
                    width: Math.min(implicitWidth, 720)
                    size: 64
                    text: Theme.buttonText(Tr.text(lottery.won ? "personaljackpot.you_won" : "personaljackpot.consolation"))
                }
                Row {
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 116
                    height: 88
                    spacing: 14

                    SkinableImage { width: 84; height: 84; address: "icons/chips" }
                    Amount {
                        height: parent.height
                        width: Math.min(implicitWidth, 560)
                        text: lottery.prize
                        font.pixelSize: 68
                        verticalAlignment: Text.AlignVCenter
                    }
                }
                Label { x: 40; y: 222; text: Tr.text("personaljackpot.drawn_line"); color: Ink.soft }
                Row {
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 254
                    spacing: 8

                    Repeater {
                        model: RecordModel { records: lottery.drawnBalls }
                        LuckyBallView {
                            required property luckyBall record
                            width: Math.min(62, 720 / Math.max(1, lottery.drawnBalls.length) - 8)
                            type: record.hit ? LuckyBallView.Glow : LuckyBallView.Spun
                            number: record.number
                        }
                    }
                }
                Label { x: 40; y: 336; text: Tr.text("personaljackpot.mine_line"); color: Ink.soft }
                Row {
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 368
                    spacing: 12

                    Repeater {
                        model: RecordModel { records: lottery.ownBalls }
                        LuckyBallView {
                            required property luckyBall record
                            width: Math.min(72, 720 / Math.max(1, lottery.ownBalls.length) - 12)
                            type: record.hit ? LuckyBallView.Glow : LuckyBallView.Regular
                            number: record.number
                        }
                    }
                }
                DefaultButton {
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 480
                    width: 340
                    hero: true
                    text: Tr.text("personaljackpot.collect")
                    follows: PersonalJackpot.collecting
                    onClicked: lottery.collect()
                }
            }
            ParticleFlight {
                id: rain
                anchors.fill: parent
                mode: ParticleFlight.Falling
                points: [Qt.point(0, -60), Qt.point(1280, -60)]
                pictures: ["icons/chips"]
                spawnCount: 50
                interval: 60
                size: 54
            }
            OpacityAnimator { id: appear; target: summary; from: 0; to: 1; duration: 500 }
        }
    ]

    LoadingView {
        anchors.fill: parent
        visible: lottery.loading.state !== Loading.Ready
        loading: lottery.loading
        rows: false
        overArt: true
    }
    LuckyDraw {
        id: lottery

        onTurnWanted: number => {
            jukebox.playTrack("Spin");
            wheel.spinTo(number);
        }
        onShown: hit => {
            jukebox.fadeOut("Spin", 0.2);
            if (hit)
                jukebox.playTrack("Hit");
        }
        onFinished: scene.sumUp()
    }
    onEnteredChanged: if (entered && !lottery.over) jukebox.playTrack("Intro")
    onClosing: lottery.leave()

    SkinableAudioInjector { id: tick; address: "personaljackpot/tick"; feature: "personaljackpot" }
    Jukebox {
        id: jukebox
        associatedFeature: PersonalJackpot.name

        Track { name: "Intro"; address: "personaljackpot/intro" }
        Track { name: "Spin"; address: "personaljackpot/spin" }
        Track { name: "Hit"; address: "personaljackpot/hit" }
        Track { name: "Jackpot Win"; address: "personaljackpot/jackpot win" }
        Track { name: "Normal Win"; address: "personaljackpot/normal win" }
    }
    Connections {
        target: PersonalJackpot.collecting

        function onFailed() { scene.hasFailed = true; }
        function onSucceeded() {
            scene.seeThrough = true; // the chips fly to the wallet below
            scene.finishVisit();
        }
    }
}
