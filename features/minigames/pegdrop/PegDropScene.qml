pragma ComponentBehavior: Bound

import QtQuick
import Casino.PegDrop
import Casino.Ui

/// The tomb: the beetles are placed above the pegs, dropped, and fall into what they win.
FeatureScene {
    id: scene

    /// "menu", "bet" in the risk game, "place", "sent", "drop", then "win".
    property string phase: "menu"
    property bool risk: false
    /// The places to drop from, counted from 0, in the order in which they were chosen.
    property var placed: []
    readonly property int placeable: risk ? 3 : PegDrop.bugsCollected
    readonly property bool ready: phase === "place" && placed.length >= Math.max(1, risk ? PegDrop.minRiskBugs : PegDrop.bugsCollected)
    readonly property var places: PegDrop.dropPlaces()

    function hideTrails() {
        for (const dot of dots())
            dot.visible = false;
    }
    function showMenu() {
        risk = false;
        placed = [];
        for (let i = 0; i < bugs.count; ++i)
            bugs.itemAt(i).goHome();
        for (let i = 0; i < prizes.count; ++i)
            prizes.itemAt(i).hit = false;
        hideTrails();
        phase = "menu";
        jukebox.fadeOut("Risk Countdown");
    }
    function goBack() {
        if (phase === "bet" || phase === "place") {
            showMenu();
            return;
        }
        if (phase === "drop") { // the player doesn't wait for the fall, and sees at once what it brings
            animator.stop();
            release.stop();
            arrival.stop();
            hideTrails();
            showWin();
            return;
        }
        if (phase === "win")
            PegDrop.renew(); // the beetles are gone
        closeScene();
    }
    function dots() {
        return Array.from({length: trails.count}, (_, i) => trails.itemAt(i));
    }
    function send() {
        phase = "sent";
        if (risk)
            PegDrop.playRisk(placed);
        else
            PegDrop.playNormal(placed);
        jukebox.fadeOut(risk ? "Risk Countdown" : "Ramses Intro");
    }
    function startGame() {
        phase = "drop";
        jukebox.playTrack("Counter");
        const fallen = [...placed].sort((a, b) => a - b).map(position => bugs.itemAt(position));
        if (animator.simulate(PegDrop.play.paths, PegDrop.play.collisions, fallen, dots()))
            release.restart();
        else
            showWin();
    }
    function showWin() {
        phase = "win";
        win.showWin(PegDrop.play.won);
        jukebox.playTrack("Win");
        firework.restart();
    }

    backdrop: "zudezuziv/tomb"
    needed: 1080
    help: "zudezuziv/scenes/helplayer"
    seeThrough: false
    onEnteredChanged: if (entered) jukebox.playTrack("Ramses Intro")

    Connections {
        target: PegDrop.betting

        function onSucceeded() { if (scene.phase === "bet") scene.phase = "place"; }
    }
    Connections {
        target: PegDrop.playing

        function onSucceeded() {
            if (scene.phase === "sent")
                scene.startGame();
            else { // the beetles have fallen while the player was away
                scene.risk = PegDrop.playedRisk;
                scene.showWin();
            }
        }
        function onFailed() { if (scene.phase === "sent") scene.phase = "place"; }
    }
    Connections {
        target: PegDrop

        function onDroppedUnseen() { if (scene.phase === "sent") scene.showMenu(); }
    }
    Connections {
        target: PegDrop.renewing

        function onSucceeded() { if (scene.phase === "win") scene.showMenu(); }
    }
    FieldAnimator {
        id: animator
        onPegTouched: peg => {
            pegs.itemAt(peg).flash();
            // Left is low, right is high.
            Sounds.playOneShot(
                "zudezuziv/sounds/peg",
                AudioChannels.SFX,
                0.7,
                [0.75, 0.84, 0.94, 1, 1.12, 1.26, 1.41, 1.5, 1.68][peg % 17 % 9],
                PegDrop.name
            );
        }
        onCollided: jukebox.playAsOneShot("Collision")
        // A row may have more or fewer prizes than there are places.
        onLanded: (bug, slot) => prizes.itemAt(Math.floor((slot + 0.5) * prizes.count / scene.places.length))?.jump()
        onSimulationComplete: {
            jukebox.playTrack("Final");
            arrival.restart();
        }
    }
    Timer { id: release; interval: 1000; onTriggered: jukebox.playTrack("Release Balls") }
    Timer { id: arrival; interval: 900; onTriggered: scene.showWin() }
    Timer { id: firework; interval: 500; onTriggered: jukebox.playTrack("Firework") }
    Jukebox {
        id: jukebox
        associatedFeature: PegDrop.name

        Track { name: "Ramses Intro"; address: "zudezuziv/sounds/intro"; channel: AudioChannels.Music }
        Track { name: "Risk Countdown"; address: "zudezuziv/sounds/risk"; channel: AudioChannels.Music; loop: true }
        Track { name: "Counter"; address: "zudezuziv/sounds/counter" }
        Track { name: "Release Balls"; address: "zudezuziv/sounds/release" }
        Track { name: "Collision"; address: "zudezuziv/sounds/collision"; volume: 0.5 }
        Track { name: "Final"; address: "zudezuziv/sounds/ball_final" }
        Track { name: "Win"; address: "zudezuziv/sounds/win" }
        Track { name: "Firework"; address: "zudezuziv/sounds/firework" }
    }

    world: [
        Item {
            x: -200
            opacity: scene.risk ? 1 : 0
            visible: opacity > 0

            Behavior on opacity { NumberAnimation { duration: 500 } }
            SkinableImage { address: "zudezuziv/tomb risk" }
            SkinableImage { visible: scene.width < scene.needed; y: -240; address: visible ? "zudezuziv/tomb risk above" : "" }
        },
        Lettering {
            x: 640 - width / 2
            y: 24
            width: Math.min(implicitWidth, 350)
            size: 50
            text: Theme.buttonText(Tr.text("zudezuziv.title"))
        },
        WallShine { x: 182; y: 130; address: "zudezuziv/signs 0"; running: scene.entered },
        WallShine { x: 1034; y: 130; address: "zudezuziv/signs 1"; running: scene.entered },
        Item {
            id: field
            x: 316
            y: 100
            width: 648
            height: 600

            Repeater {
                id: pegs
                model: RecordModel { records: PegDrop.pegs() }

                Peg {
                    required property point record
                    x: record.x - 18
                    y: record.y - 18
                }
            }
            Item {
                anchors.fill: parent

                Repeater {
                    id: prizes
                    model: RecordModel { records: scene.risk ? PegDrop.riskPrizes : PegDrop.prizes }

                    PrizeSlot {
                        required property int index
                        x: (index + 0.5) * field.width / prizes.count - width / 2
                        y: 526
                        z: hit ? 2 : 0 // it grows, and lies above the walls meanwhile
                        room: Math.min(1, 9 / prizes.count)
                        opacity: scene.phase === "bet" ? 0 : 1

                        Behavior on opacity { NumberAnimation { duration: 500 } }
                    }
                }
                Repeater {
                    model: Math.max(0, prizes.count - 1)

                    SkinableImage {
                        required property int index
                        x: (index + 1) * field.width / prizes.count - 8
                        y: 476
                        z: 1
                        address: "zudezuziv/wall"
                    }
                }
            }
            Item {
                anchors.fill: parent
                visible: opacity > 0
                opacity: scene.phase === "place" ? 1 : scene.phase === "menu" || scene.phase === "bet" ? 0.5 : 0
                enabled: scene.phase === "place"

                Behavior on opacity { NumberAnimation { duration: 300 } }
                Repeater {
                    model: 9

                    DropPlace {
                        x: scene.places[index].x - 32
                        y: 0
                        taken: scene.placed.includes(index)
                        lit: scene.phase === "place" && scene.placed.length < scene.placeable
                        onClicked: scene.placed = PegDrop.toggled(scene.placed, index, scene.placeable)
                    }
                }
            }
            Repeater {
                id: trails
                model: 30

                SkinableImage {
                    required property int index
                    address: "zudezuziv/dust"
                    visible: false
                    scale: 1.2 - (index % 10) * 0.1
                    opacity: 1 - (index % 10) * 0.09
                }
            }
            Repeater {
                id: bugs
                model: 9

                SkinableImage {
                    id: bug

                    required property int index
                    readonly property bool there: scene.placed.includes(index)

                    function goHome() {
                        x = scene.places[index].x - width / 2;
                        y = scene.places[index].y - height / 2;
                        rotation = 180;
                    }

                    width: 46
                    height: 51
                    address: "zudezuziv/beetle"
                    visible: there
                    scale: there ? 1 : 0.2
                    opacity: scene.phase === "win" ? 0 : 1 // what the slot pays is read
                    Component.onCompleted: goHome()

                    Behavior on scale { NumberAnimation { duration: 220; easing.type: Easing.OutBack } }
                }
            }
            PegDropMenu {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 96
                visible: scene.phase === "menu"
                onNormalChosen: scene.phase = "place"
                onRiskChosen: {
                    scene.risk = true;
                    scene.phase = "bet";
                    jukebox.fadeOut("Ramses Intro");
                    jukebox.playTrack("Risk Countdown");
                }
            }
            RiskSettings { anchors.horizontalCenter: parent.horizontalCenter; y: 96; visible: scene.phase === "bet" }
            Plate {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 190
                visible: scene.phase === "place" && !scene.ready
                look: "toast"
                width: 400
                height: 100

                Headline {
                    x: 16
                    y: 14
                    width: parent.width - 32
                    text: Tr.text("zudezuziv.place")
                    horizontalAlignment: Text.AlignHCenter
                }
                Amount {
                    x: 16
                    y: 54
                    width: parent.width - 32
                    text: Tr.text("zudezuziv.left", {amount: Math.max(0, scene.placeable - scene.placed.length)})
                    horizontalAlignment: Text.AlignHCenter
                }
            }
            Plate {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 130
                visible: scene.risk && (scene.phase === "place" || scene.phase === "sent")
                look: "pill value"
                width: stake.implicitWidth + 44
                height: 46

                Caption {
                    id: stake
                    anchors.centerIn: parent
                    text: Tr.text("zudezuziv.your_bet") + ": " + Format.toChipString(PegDrop.stake)
                    size: Theme.size.tile
                    color: Ink.main
                }
            }
            DefaultButton {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 200
                width: 340
                hero: true
                visible: scene.ready || scene.phase === "sent"
                text: Tr.text("zudezuziv.drop")
                follows: PegDrop.playing
                onClicked: scene.send()
            }
            WinLayer { id: win; visible: scene.phase === "win"; risk: scene.risk }
        }
    ]
}
