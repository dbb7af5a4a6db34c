import QtQuick
import Casino.HighrollerDuel
import Casino.Ui

/// The two clash at "VS" before the race.
Item {
    id: intro

    readonly property bool playing: show.running
    readonly property var colors: AssetManager.palette("highrollerduel")

    function showIntro() {
        if (playing)
            return;
        versus.scale = 0;
        opacity = 1;
        show.start();
    }
    function clear() {
        show.stop();
        opacity = 0;
    }

    width: 272
    opacity: 0
    visible: opacity > 0

    Rectangle { anchors.fill: parent; anchors.topMargin: 98; color: intro.colors.night; opacity: 0.55; radius: Theme.radius.panel }
    Glow {
        id: flash
        anchors.horizontalCenter: parent.horizontalCenter
        y: 130
        width: 420
        height: 420
        color: Theme.color.glowValue
        opacity: 0
    }
    DuelFace { id: own; y: 250; own: true; racer: HighrollerDuel.player }
    DuelFace { id: rival; y: 250; racer: HighrollerDuel.rival }
    Lettering {
        id: versus
        anchors.horizontalCenter: parent.horizontalCenter
        y: 160
        look: "gold"
        size: 74
        text: Tr.text("highrollerduel.vs")
    }
    SequentialAnimation {
        id: show

        ParallelAnimation {
            NumberAnimation { target: own; property: "x"; from: -130; to: 42; duration: 420; easing.type: Easing.InQuad }
            NumberAnimation { target: rival; property: "x"; from: 310; to: 138; duration: 420; easing.type: Easing.InQuad }
        }
        ScriptAction { script: clash.play() }
        ParallelAnimation {
            NumberAnimation { target: own; property: "x"; to: 22; duration: 360; easing.type: Easing.OutBack }
            NumberAnimation { target: rival; property: "x"; to: 158; duration: 360; easing.type: Easing.OutBack }
            NumberAnimation { target: versus; property: "scale"; from: 2.4; to: 1; duration: 360; easing.type: Easing.OutBack }
            SequentialAnimation {
                NumberAnimation { target: flash; property: "opacity"; to: 1; duration: 80 }
                NumberAnimation { target: flash; property: "opacity"; to: 0; duration: 420 }
            }
        }
        PauseAnimation { duration: 900 }
        NumberAnimation { target: intro; property: "opacity"; to: 0; duration: 1000 }
    }
    SkinableAudioInjector { id: clash; address: "highrollerduel/sounds/clash"; feature: "highrollerduel" }
}
