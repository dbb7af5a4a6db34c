import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// A compass spins up into the title. It makes room for the worlds one second before it ends.
Item {
    id: intro

    signal parting

    function play(longOne: bool) {
        length.duration = longOne ? 2600 : 900;
        spin.to = longOne ? 1440 : 360;
        music.playTrack(longOne ? "Intro Long" : "Intro Short");
        visible = true;
        show.start();
    }

    visible: false

    Jukebox {
        id: music
        associatedFeature: JourneyWorlds.name
        Track { name: "Intro Long"; address: "journeyworlds/sounds/intro-long" }
        Track { name: "Intro Short"; address: "journeyworlds/sounds/intro-short" }
    }
    Rays { id: rays; anchors.centerIn: compass; width: 760; height: 760; opacity: 0 }
    SkinableImage {
        id: compass
        address: "journeyworlds/compass/dial"
        anchors.centerIn: parent
        anchors.verticalCenterOffset: -60
        width: 300
        height: 300
        scale: 0

        SkinableImage { id: needle; address: "journeyworlds/compass/needle"; anchors.centerIn: parent; height: 200 }
    }
    Lettering {
        id: title
        text: Theme.buttonText(Tr.text("journey-worlds.title"))
        size: 96
        anchors.horizontalCenter: parent.horizontalCenter
        y: intro.height / 2 + 110
        width: Math.min(implicitWidth, intro.width - 120)
        scale: 0
    }
    SequentialAnimation {
        id: show
        onFinished: intro.visible = false

        NumberAnimation { target: compass; property: "scale"; from: 0; to: 1; duration: 500; easing.type: Easing.OutBack }
        ParallelAnimation {
            NumberAnimation {
                id: spin
                target: needle
                property: "rotation"
                from: 0
                duration: length.duration
                easing.type: Easing.InOutCubic
            }
            PauseAnimation { id: length }
            NumberAnimation { target: rays; property: "opacity"; from: 0; to: 1; duration: 600 }
            SequentialAnimation {
                PauseAnimation { duration: length.duration / 2 }
                NumberAnimation { target: title; property: "scale"; from: 0; to: 1; duration: 450; easing.type: Easing.OutBack }
            }
        }
        ScriptAction { script: intro.parting() }
        PauseAnimation { duration: 500 }
        OpacityAnimator { target: intro; from: 1; to: 0; duration: 500 }
    }
}
