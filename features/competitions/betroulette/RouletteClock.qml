import QtQuick
import Casino.BetRoulette
import Casino.Ui

/// Counts down to the draw in the wheel's hub. The last five seconds are large and heard, then it says "go".
Item {
    id: clock

    required property Jukebox jukebox
    readonly property int seconds: time.left
    readonly property bool close: seconds <= 5
    readonly property var palette: AssetManager.palette("betroulette")

    signal ended

    width: 100
    height: 100
    visible: BetRoulette.counting
    onVisibleChanged: {
        going.stop();
        face.scale = 1;
    }
    onSecondsChanged: {
        if (!visible || seconds > 5 || seconds < 1)
            return;
        jukebox.playTrack("countdown");
        pulse.restart();
    }

    Countdown {
        id: time
        until: BetRoulette.drawEnd
        onEnded: {
            if (!clock.visible)
                return;
            clock.jukebox.playTrack("countdown-end");
            going.restart();
            clock.ended();
        }
    }
    Amount {
        id: face
        anchors.centerIn: parent
        width: 78
        text: clock.seconds > 5 ? time.text : clock.seconds || Tr.text("bet-roulette.go_caps")
        color: clock.palette.text
        font.pixelSize: clock.close ? Math.min(64, 160 / text.length) : Theme.size.title // a word fits the hub, too
        horizontalAlignment: Text.AlignHCenter
        Bump { id: pulse; target: face }
        SequentialAnimation {
            id: going
            PauseAnimation { duration: 400 }
            NumberAnimation { target: face; property: "scale"; to: 0; duration: 500; easing.type: Easing.InBack }
        }
    }
}
