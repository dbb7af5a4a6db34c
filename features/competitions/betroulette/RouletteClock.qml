import QtQuick
import Casino.BetRoulette
import Casino.Ui

/// Counts down to the draw in the wheel's hub. The last five seconds are large and heard, then it says "go".
Item {
    id: clock

    required property Jukebox jukebox
    readonly property bool close: time.left <= 5
    readonly property var palette: AssetManager.palette("betroulette")

    signal ended

    width: 100
    height: 100
    visible: BetRoulette.counting
    onVisibleChanged: {
        going.stop();
        face.scale = 1;
    }

    Countdown {
        id: time
        until: BetRoulette.drawEnd
        onChanged: {
            if (!clock.visible || left > 5 || left < 1)
                return;
            clock.jukebox.playTrack("countdown");
            pulse.restart();
        }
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
        text: time.left > 5 ? time.text : time.left || Tr.text("bet-roulette.go_caps")
        color: clock.palette.text
        font.pixelSize: clock.close ? 64 : Theme.size.title
        horizontalAlignment: Text.AlignHCenter
        Bump { id: pulse; target: face }
        SequentialAnimation {
            id: going
            PauseAnimation { duration: 400 }
            NumberAnimation { target: face; property: "scale"; to: 0; duration: 500; easing.type: Easing.InBack }
        }
    }
}
