import QtQuick
import Casino.JackpotWheel
import Casino.Ui

/// A jackpot is played out: the pot counts up, the wheel decides how much of it is the player's, and he collects.
FeatureScene {
    id: scene

    /// "normal", "joker" or "jumbo".
    required property string cast
    readonly property jackpotWin win: JackpotWheel.winOf(parameter.JackpotWheelData)
    property jackpotFields fields
    /// "intro", "spinning", then "won".
    property string phase: "intro"
    property bool hasFailed: false

    /// A tap or the back key skips the intro, the next one the turning: a player who was about to spin in his game
    /// still sees his wheel.
    function hurry() {
        if (phase === "won") {
            if (hasFailed)
                closeScene();
            else if (button.visible)
                JackpotWheel.collect(win);
        } else if (phase === "intro") {
            spin();
        } else {
            disc.wheel.finish();
        }
    }
    function spin() {
        intro.stop();
        pot.run(win.pot, win.pot);
        phase = "spinning";
        jukebox.fadeOut("Jackpot Fill", 0.3);
        jukebox.playTrack("Spin");
        disc.wheel.spinTo(fields.winning);
    }
    function showReward() {
        phase = "won";
        jukebox.fadeOut("Spin", 1);
        jukebox.playTrack("Win Bell");
        disc.flashWinner();
        reward.start();
    }

    needs: ["JackpotWheelData"]
    backdrop: `jackpotwheel/${cast}/stage`
    draped: true
    closable: hasFailed
    world: [
        TapArea {
            visible: scene.phase !== "won"
            onTapped: scene.hurry()

            Accessible.role: Accessible.Button
            Accessible.name: Tr.text("jackpotwheel.skip")
            Accessible.onPressAction: scene.hurry()
        },
        ParticleFlight {
            id: rain
            anchors.fill: parent
            mode: ParticleFlight.Falling
            points: [Qt.point(0, -60), Qt.point(1280, -60)]
            pictures: ["icons/chips"]
            spawnCount: 60
            interval: 50
            size: 54
        },
        Lightning { x: 384; y: 358; running: scene.phase !== "intro" },
        JackpotDisc { id: disc; x: 384; y: 358; cast: scene.cast; fields: scene.fields; won: scene.phase === "won" },
        SkinableImage {
            x: 842
            y: 42
            address: `jackpotwheel/${scene.cast}/sign`

            Lettering {
                x: (parent.width - width) / 2
                y: 96
                width: Math.min(implicitWidth, 320)
                text: Theme.buttonText(Tr.text("jackpot.type_jackpot"))
                size: 38
            }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 146
                spacing: 10

                SkinableImage { address: "icons/chips"; width: 42; height: 42; anchors.verticalCenter: parent.verticalCenter }
                Caption { width: Math.min(implicitWidth, 270); height: 48; text: pot.text || "0"; size: 46; color: disc.colors.gold }
            }
        },
        Item {
            id: prize
            x: 812
            y: 296
            width: 444
            height: 360
            visible: false

            Rays { x: -110; y: -150; width: 664; height: 664; opacity: 0.7 }
            Lettering {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 10
                width: Math.min(implicitWidth, parent.width)
                text: Theme.buttonText(Tr.text("jackpotwheel.you_won"))
                size: 88
                arc: 0.06
            }
            Plate {
                look: "well"
                y: 124
                width: parent.width
                height: 102

                Accessible.role: Accessible.StaticText
                Accessible.name: sum.text

                SkinableImage { x: 16; y: 17; width: 68; height: 68; address: "icons/chips" }
                Caption {
                    x: 98
                    width: Math.min(implicitWidth, parent.width - x - 24)
                    height: parent.height
                    text: sum.text
                    size: 62
                    color: Ink.value
                }
            }
            DefaultButton {
                id: button
                anchors.horizontalCenter: parent.horizontalCenter
                y: 258
                width: 350
                hero: true
                text: Tr.text("jackpotwheel.collect")
                follows: JackpotWheel.collecting
                onClicked: JackpotWheel.collect(scene.win)
            }
            Plate {
                look: "pill"
                visible: scene.hasFailed
                anchors.horizontalCenter: parent.horizontalCenter
                y: 352
                width: stillYours.width + 36
                height: stillYours.height + 12

                Label {
                    id: stillYours
                    anchors.centerIn: parent
                    width: Math.min(implicitWidth, prize.width - 24)
                    text: Tr.text("jackpotwheel.failed")
                    horizontalAlignment: Text.AlignHCenter
                }
            }
            NumberAnimation {
                id: appear
                target: prize
                property: "scale"
                from: 0.5
                to: 1
                duration: 420
                easing.type: Easing.OutBack
            }
        }
    ]
    Component.onCompleted: fields = JackpotWheel.fieldsOf(win)

    Keys.onEscapePressed: if (!closable) hurry()
    Keys.onBackPressed: if (!closable) hurry()

    NumberTicker { id: pot; duration: 2500; easing.type: Easing.InQuad }
    NumberTicker { id: sum; duration: 3000; easing.type: Easing.InQuad }
    SequentialAnimation {
        id: intro
        running: scene.entered && scene.phase === "intro"

        ScriptAction { script: jukebox.playTrack("Intro") }
        PauseAnimation { duration: 1000 }
        SequentialAnimation {
            loops: 3
            ScriptAction {
                script: {
                    jukebox.playAsOneShot("Kling");
                    disc.wheel.flash(0);
                }
            }
            PauseAnimation { duration: 200 }
        }
        ScriptAction {
            script: {
                jukebox.playTrack("Jackpot Fill");
                pot.run(0, scene.win.pot);
            }
        }
        PauseAnimation { duration: 3000 }
        ScriptAction { script: scene.spin() }
    }
    SequentialAnimation {
        id: reward
        ScriptAction { script: jukebox.playTrack("Big Win") }
        PauseAnimation { duration: 1000 }
        ScriptAction {
            script: {
                jukebox.playTrack("Chips Fall");
                prize.visible = true;
                appear.start();
                sum.run(0, scene.win.prize);
                rain.play();
            }
        }
    }
    Jukebox {
        id: jukebox
        associatedFeature: JackpotWheel.name

        Track { name: "Intro"; address: "jackpotwheel/intro" }
        Track { name: "Kling"; address: "jackpotwheel/kling" }
        Track { name: "Jackpot Fill"; address: "jackpotwheel/fill" }
        Track { name: "Spin"; address: "jackpotwheel/spin" }
        Track { name: "Ping"; address: "jackpotwheel/ping" }
        Track { name: "Win Bell"; address: "jackpotwheel/bell" }
        Track { name: "Big Win"; address: "jackpotwheel/fanfare" }
        Track { name: "Chips Fall"; address: "jackpotwheel/chips" }
    }
    Connections {
        target: disc.wheel

        function onPassed() { jukebox.playAsOneShot("Ping"); }
        function onStopped() { scene.showReward(); }
    }
    Connections {
        target: JackpotWheel.collecting

        function onFailed() { scene.hasFailed = true; }
        function onSucceeded() {
            scene.seeThrough = true; // the chips fly to the wallet below
            scene.closeScene();
        }
    }
}
