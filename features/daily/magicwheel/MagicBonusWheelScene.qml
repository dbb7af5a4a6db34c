import QtQuick
import Casino.MagicWheel
import Casino.Ui

/// The player turns the wheel when it is ready. When it isn't, it stands still with its countdown.
FeatureScene {
    id: scene

    /// "waiting", "spinning", "counting", then "deciding".
    property string phase: "waiting"
    property magicPrize prize
    /// The player has tapped close: what is left of the show is skipped.
    property bool hurried: false
    property bool hasFailed: false
    property bool doubled: false
    property bool offersDoubling: false
    readonly property bool canDouble: offersDoubling && !(doubled && hasFailed)
    readonly property bool starts: phase === "waiting" && MagicBonusWheel.collectAble

    function goBack() {
        if (phase === "waiting" || hasFailed) {
            closeScene();
        } else if (phase === "deciding") {
            MagicBonusWheel.collect();
        } else if (phase === "counting") {
            readyToCollect();
        } else {
            hurried = true;
            disc.wheel.finish();
        }
    }
    function spin() {
        prize = MagicBonusWheel.prize();
        phase = "spinning";
        jukebox.playTrack("Spin");
        disc.wheel.spinTo(prize.winningFieldIndex);
    }
    function completeSpin() {
        phase = "counting";
        jukebox.playTrack("Win");
        win.displayBonuses();
        dust.play();
        if (hurried)
            readyToCollect();
    }
    function readyToCollect() {
        phase = "deciding";
        doubled = MagicBonusWheel.doubled;
        doubled ? win.duplicatePrize() : win.skip();
        offersDoubling = !doubled && MagicBonusWheel.offersDoubling();
        if (!offersDoubling)
            MagicBonusWheel.collect();
    }

    backdrop: "magicbonuswheel/wood"
    needed: 1130
    middle: 709
    seeThrough: false
    onClosing: MagicBonusWheel.wheelClosed()
    world: [
        MagicDisc { id: disc; x: 384; y: 358; prize: scene.prize; won: scene.phase === "counting" || scene.phase === "deciding" },
        Item {
            x: 800
            width: 420
            opacity: disc.won ? 0 : 1
            visible: opacity > 0

            Behavior on opacity { NumberAnimation { duration: Theme.motion.popupOut } }
            SkinableImage { x: 120; y: 50; width: 180; height: 180; address: "magicbonuswheel/ball" }
            Lettering {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 236
                width: Math.min(implicitWidth, 420)
                text: Theme.buttonText(Tr.text("magicwheel.title"))
                size: 68
                arc: 0.1
            }
        },
        Item {
            x: scene.width < 1280 ? 150 : 76 // the wheel's edge is off a tablet's screen
            y: 50
            width: 692 - x
            height: 616
            visible: scene.starts

            Accessible.role: Accessible.Button
            Accessible.name: Tr.text("magicwheel.title")
            Accessible.onPressAction: scene.spin()

            TapArea { onTapped: scene.spin() }
        },
        DefaultButton {
            visible: scene.starts
            x: 840
            y: 400
            width: 340
            kind: DefaultButton.Primary
            hero: true
            text: Tr.text("magicwheel.turn")
            onClicked: scene.spin()
        },
        MagicWin {
            id: win
            x: 784
            visible: disc.won
            prize: scene.prize
            onCounting: jukebox.playTrack("Count")
            onCompleted: scene.readyToCollect()
            onDoubledSumRead: MagicBonusWheel.doubledSumRead()
        },
        ParticleFlight {
            id: dust
            anchors.fill: parent
            points: [Qt.point(726, 358), Qt.point(730, 180), Qt.point(1000, 190)]
            pictures: ["daily/sparkle"]
            spawnCount: 28
            noise: 50
            interval: 25
            scales: [0.4, 1.6, 0]
        },
        WizardPanel {
            x: 830
            shown: scene.phase === "deciding" && (scene.hasFailed || (scene.offersDoubling && !scene.doubled))
            text: Tr.text(scene.canDouble ? "magicwheel.watch_and_get" : "magicwheel.your_win")
            value: Format.toChipString(scene.prize.sum * (scene.canDouble || scene.doubled ? 2 : 1))

            DefaultButton {
                visible: scene.canDouble
                width: parent.width
                hero: true
                icon: "icons/video"
                text: Tr.text("magicwheel.double_it")
                follows: MagicBonusWheel.collecting
                onClicked: MagicBonusWheel.duplicate()
            }
            DefaultButton {
                width: parent.width
                height: scene.canDouble ? 58 : Theme.measure.big
                kind: scene.canDouble ? DefaultButton.Secondary : DefaultButton.Primary
                text: Tr.text("magicwheel.collect", {amount: Format.toChipString(scene.prize.sum * (scene.doubled ? 2 : 1))})
                follows: MagicBonusWheel.collecting
                onClicked: MagicBonusWheel.collect()
            }
        },
        WizardPanel {
            x: 830
            shown: scene.phase === "waiting" && !MagicBonusWheel.collectAble
            text: Tr.text("magicwheel.next_spin")
            value: countdown.text

            DefaultButton {
                visible: MagicBonusWheel.reduceTimeEnabled
                width: parent.width
                height: Theme.measure.big
                kind: DefaultButton.Primary
                icon: "icons/video"
                text: Tr.text("magicwheel.wait_less")
                follows: MagicBonusWheel.reducing
                onClicked: MagicBonusWheel.reduceTime()
            }
            DefaultButton { width: parent.width; text: Tr.text("div.ok"); onClicked: scene.finishVisit() }
        }
    ]
    Component.onCompleted: {
        prize = MagicBonusWheel.prize();
        disc.wheel.placeAt(MagicBonusWheel.collectAble ? prize.winningFieldIndex : 10, 180);
    }

    Countdown { id: countdown; until: MagicBonusWheel.nextCollectAble }
    Jukebox {
        id: jukebox
        associatedFeature: MagicBonusWheel.name

        Track { name: "Spin"; address: "magicbonuswheel/spin" }
        Track { name: "Ping"; address: "magicbonuswheel/ping" }
        Track { name: "Win"; address: "magicbonuswheel/win" }
        Track { name: "Count"; address: "daily/gift"; volume: 0.6 }
    }
    Connections {
        target: disc.wheel

        function onPassed() { jukebox.playTrack("Ping"); }
        function onStopped() { scene.completeSpin(); }
    }
    Connections {
        target: MagicBonusWheel

        function onDoubledChanged() {
            scene.doubled = true;
            win.duplicatePrize();
        }
    }
    Connections {
        target: MagicBonusWheel.collecting

        function onFailed() { scene.hasFailed = true; }
        function onSucceeded() {
            scene.seeThrough = true; // the chips fly to the wallet below
            scene.finishVisit();
        }
    }
}
