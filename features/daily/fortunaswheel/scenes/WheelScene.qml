import QtQuick
import Casino.DailyCommon
import Casino.FortunasWheel
import Casino.Ui

/// The temple with the drum. The prize shows when the drum stands and the backend has booked the spin.
FeatureScene {
    id: scene

    readonly property fortunaCredit credit: FortunasWheel.credit(String(parameter.wheelType), String(parameter.rarity))
    readonly property var fields: FortunasWheel.drumFields(credit, parameter.reward)
    property bool stands: false
    property bool booked: false
    readonly property bool won: stands && booked

    needs: ["wheelType", "rarity", "reward"]
    title: Tr.text("fortunas-wheel.title")
    titleWidth: 330
    needed: 1080
    high: true
    backdrop: `fortunaswheel/graphics/wheel/${credit.key}/background`
    onWonChanged: FortunasWheel.openRewardScene()
    onEnteredChanged: {
        if (entered) {
            motion.enter();
            jukebox.playTrack("Appear");
            jukebox.playTrack("SpinLoop");
        }
    }
    onClosing: FortunasWheel.setOffersBlocked(false)
    tools: FortunaSoundButton { }
    world: [
        Item {
            visible: scene.credit.typeName === "token"

            Zodiac { x: 84; y: 196 }
            Zodiac { x: 196; y: 300; scale: 0.72 }
            Zodiac { x: 66; y: 392; scale: 0.62 }
            Zodiac { x: 1190; y: 180 }
            Zodiac { x: 1086; y: 262; scale: 0.66 }
            Zodiac { x: 1216; y: 366; scale: 0.66 }
        },
        SkinableImage { x: 576; y: 8; width: 128; height: 128; address: scene.credit.picture },
        Drum { x: 640; y: 392; reel: motion; credit: scene.credit; prizes: scene.fields.prizes },
        ParticleFlight {
            anchors.fill: parent
            mode: ParticleFlight.Falling
            pictures: ["daily/chip 0", "daily/chip 1", "daily/chip 2"]
            size: 36
            interval: 450
            shortest: 3000
            longest: 5000
            loops: true
            Component.onCompleted: if (scene.credit.rarityName === "r7") play()
        },
        FortunaReel {
            id: motion
            x: 320
            width: 640
            height: 720
            fieldCount: scene.fields.prizes.length
            winningField: scene.fields.winning
            onFieldPassed: speed => {
                if (engaged)
                    jukebox.playTrackWithVolume("Arrow", Math.min(1, 0.2 + Math.abs(speed) / 4));
                if (spun)
                    jukebox.playTrackWithVolume("BarrelHit", volume * 0.3);
            }
            onWheelStarted: duration => {
                FortunasWheel.use(scene.credit);
                slowingDown.half = duration / 2;
                slowingDown.start();
            }
            onWheelFinished: pause.start()
            onRolledBack: {
                before.duration = 400;
                nudge.restart();
                showing.restart();
            }

            Accessible.role: Accessible.Button
            Accessible.name: Tr.text("fortunas-wheel.drum")
            Accessible.onPressAction: fling(12)
        },
        SkinableImage {
            id: hand
            x: 780
            width: 108
            height: 108
            rotation: -22
            opacity: 0
            visible: !motion.spun
            address: "fortunaswheel/hand"
        },
        SkyNote { id: hint; x: 640 - width / 2; y: 656; visible: !motion.spun; text: Tr.text("fortunas-wheel.swipe") },
        BusyRing { x: 616; y: 652; width: 48; height: 48; visible: scene.stands && !scene.booked }
    ]
    soundFeature: FortunasWheel.name
    clickSoundAddress: "fortunaswheel/sounds/ws-ui-buttonclick"
    Component.onCompleted: FortunasWheel.setOffersBlocked(true)

    Connections {
        target: FortunasWheel.spinning
        enabled: motion.spun

        function onSucceeded() { scene.booked = true; }
        function onFailed() { scene.closeScene(); }
    }
    Jukebox {
        id: jukebox
        associatedFeature: FortunasWheel.name

        Track {
            name: "SpinLoop"
            address: "fortunaswheel/sounds/hum"
            loop: true
            volume: motion.volume
            playbackRate: 0.5 + motion.pitch * 2 / 3
        }
        Track { name: "Appear"; address: "fortunaswheel/sounds/appear" }
        Track { name: "Arrow"; address: "fortunaswheel/sounds/ws-wheel-arrow" }
        Track { name: "BarrelHit"; address: "fortunaswheel/sounds/barrel" }
        Track { name: "SlowDown"; address: "fortunaswheel/sounds/slow" }
        Track { name: "Stop"; address: "sounds/sfx/ww_spin_stop" }
    }
    Timer { id: pause; interval: 500; onTriggered: scene.stands = true }
    SequentialAnimation {
        id: slowingDown

        property int half: 1000

        PauseAnimation { duration: slowingDown.half }
        ScriptAction { script: jukebox.playTrack("SlowDown") }
        PauseAnimation { duration: Math.max(0, slowingDown.half - 500) }
        ScriptAction { script: jukebox.playTrack("Stop") }
    }
    SequentialAnimation {
        id: nudge
        loops: 2

        NumberAnimation { target: hint; property: "scale"; to: 1.14; duration: 180; easing.type: Easing.OutQuad }
        NumberAnimation { target: hint; property: "scale"; to: 1; duration: 260; easing.type: Easing.InOutQuad }
    }
    SequentialAnimation {
        id: showing
        running: !motion.spun
        loops: Animation.Infinite

        PauseAnimation { id: before; duration: 3000 }
        SequentialAnimation {
            loops: 2

            PropertyAction { target: hand; property: "y"; value: 230 }
            NumberAnimation { target: hand; property: "opacity"; to: 1; duration: 300 }
            NumberAnimation { target: hand; property: "y"; from: 230; to: 540; duration: 500; easing.type: Easing.InOutCubic }
            NumberAnimation { target: hand; property: "opacity"; to: 0; duration: 700; easing.type: Easing.InQuad }
        }
        PauseAnimation { duration: 5500 }
    }
}
