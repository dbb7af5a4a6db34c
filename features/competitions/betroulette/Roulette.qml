import QtQuick
import Casino.BetRoulette
import Casino.Ui

/// The wheel of stakes. Its needle turns idly, then stops at the winner, whose face springs from the hub.
Item {
    id: wheel

    required property Jukebox jukebox
    property bool drawing: false
    property var winner
    property bool userWon: false
    property bool tookPart: false
    readonly property var palette: AssetManager.palette("betroulette")

    signal winnerShown(userWon: bool)

    function shake() {
        jukebox.playTrack("hit");
        shaking.restart();
    }
    function slowDown() {
        if (drawing)
            return;
        needle.turns = 0;
        needle.duration = 2500;
        needle.easing.type = Easing.OutQuart;
        needle.spinToShare((((needle.rotation + 40) % 360 + 360) % 360) / 360);
    }
    function draw(seconds: int, needlePos: real) {
        drawing = true;
        reveal.stop();
        idle.stop();
        jukebox.playTrack("spin");
        jukebox.fadeIn("spinloop", 1);
        fading.seconds = Math.floor(seconds / 2);
        fading.restart();
        needle.turns = Math.max(0, seconds - 1);
        needle.duration = seconds * 1000;
        needle.easing.type = Easing.OutCubic;
        needle.spinToShare(needlePos);
    }
    function showWinner() {
        drawing = false;
        jukebox.playTrack(!tookPart ? "someone-won" : userWon ? "win" : "lose");
        reveal.restart();
        winnerShown(userWon);
    }

    width: 360
    height: 330
    Component.onCompleted: needle.idle(10000)

    Connections {
        target: BetRoulette
        function onDrawn(seconds, needlePos, winner, own, tookPart) {
            wheel.winner = winner;
            wheel.userWon = own;
            wheel.tookPart = tookPart;
            wheel.draw(seconds, needlePos);
        }
        function onOpened() {
            idle.restart();
        }
    }
    Timer {
        id: idle
        interval: 1000
        onTriggered: {
            if (wheel.drawing)
                restart(); // the next round has begun before the needle has stopped
            else
                needle.idle(10000);
        }
    }
    Timer { id: fading; property int seconds; interval: 1000; onTriggered: wheel.jukebox.fadeOut("spinloop", seconds) }

    SequentialAnimation {
        id: shaking
        loops: 4
        XAnimator { target: disc; to: 8; duration: 40 }
        XAnimator { target: disc; to: -8; duration: 70 }
        XAnimator { target: disc; to: 0; duration: 40 }
    }
    Item {
        id: disc
        width: parent.width
        height: parent.height

        SkinableImage { x: 7; y: -6; address: "betroulette/rim" }
        Item {
            id: bulbs
            x: 180
            y: 165

            Repeater {
                model: 12

                SkinableImage {
                    required property int index
                    readonly property real turn: index / 6 * Math.PI

                    x: 151 * Math.sin(turn) - width / 2
                    y: -151 * Math.cos(turn) - height / 2
                    address: "betroulette/bulb"
                }
            }
            Timer {
                interval: wheel.drawing ? 90 : 500
                repeat: true
                running: bulbs.visible
                onTriggered: bulbs.rotation = (bulbs.rotation + 15) % 360
            }
        }
        WheelSlices {
            id: slices
            x: 42
            y: 27
            width: 276
            height: 276
            weights: BetRoulette.weights
            colors: BetRoulette.colors
            marked: BetRoulette.ownSlice
            lineColor: wheel.palette.line
        }
        SkinableImage { x: 42; y: 27; width: 276; height: 276; address: "betroulette/shine" }
        Repeater {
            model: BetRoulette.ownMiddles.length

            AvatarDisc {
                required property int index
                readonly property real turn: (BetRoulette.ownMiddles[index] ?? 0) * 2 * Math.PI

                own: true
                width: 50
                x: 180 + 94 * Math.sin(turn) - width / 2
                y: 165 - 94 * Math.cos(turn) - width / 2
            }
        }
        Wheel {
            id: needle
            x: 20
            y: 5
            width: 320
            height: 320
            needle: true
            weights: slices.weights
            scale: reveal.running ? 0.5 : 1
            onPassed: if (wheel.drawing) tick.restart()
            onStopped: if (wheel.drawing) wheel.showWinner()

            Behavior on scale { NumberAnimation { duration: 200 } }
            SkinableImage { id: pointer; x: 130; y: 10; address: "betroulette/needle"; transformOrigin: Item.Center }
            // The needle bends at every border that it passes.
            RotationAnimator { id: tick; target: pointer; from: -5; to: 0; duration: 130; easing.type: Easing.OutBack }
        }
        SkinableImage { x: 126; y: 111; address: "betroulette/hub" }
        RouletteClock { x: 130; y: 115; jukebox: wheel.jukebox; onEnded: wheel.slowDown() }
    }
    Plate {
        visible: BetRoulette.waitingForBets && !reveal.running
        look: "pill plain"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 64
        width: Math.min(parent.width, waiting.implicitWidth + 40)
        height: 40

        Label {
            id: waiting
            anchors.centerIn: parent
            width: Math.min(implicitWidth, 320)
            text: Tr.text("bet-roulette.waiting_for_bets")
            horizontalAlignment: Text.AlignHCenter
        }
    }
    AvatarDisc {
        id: face
        anchors.horizontalCenter: parent.horizontalCenter
        y: 95
        width: 140
        scale: 0
        visible: reveal.running
        own: wheel.userWon
        player: wheel.userWon ? undefined : wheel.winner
    }
    Plate {
        id: name
        look: "toast"
        scale: 0
        visible: reveal.running
        anchors.horizontalCenter: parent.horizontalCenter
        y: 240
        width: 320
        height: 76

        Label {
            anchors.centerIn: parent
            width: 296
            height: 68
            font.pixelSize: Theme.size.title
            fontSizeMode: Text.Fit
            text: wheel.userWon ? Tr.text("bet-roulette.you_won_pot")
                : (wheel.winner?.name || Tr.text("bet-roulette.someone")) + "\n" + Tr.text("bet-roulette.has_won_pot")
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
    }
    SequentialAnimation {
        id: reveal
        ParallelAnimation {
            ScaleAnimator { target: face; from: 0; to: 1; duration: 450; easing.type: Easing.OutBack }
            ScaleAnimator { target: name; from: 0; to: 1; duration: 450; easing.type: Easing.OutBack }
        }
        PauseAnimation { duration: 2050 }
        ScaleAnimator { target: name; to: 0; duration: 500; easing.type: Easing.InBack }
        PauseAnimation { duration: 2000 }
        ScaleAnimator { target: face; to: 0; duration: 500; easing.type: Easing.InBack }
    }
}
