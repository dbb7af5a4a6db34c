pragma ComponentBehavior: Bound

import QtQuick
import Casino.TreasureQuest
import Casino.Ui

/// The board. A throw is asked for, then played to its end, and only then what it brought is offered; messages that
/// come meanwhile change the counters alone.
FeatureScene {
    id: scene

    /// "", "asking" for a throw, "moving", or "left".
    property string phase: ""
    /// The panel has come in, and nothing else has to be done before a throw.
    property bool ready: false
    /// The end of the trail is reached.
    property bool chestOpen: false
    property string ambient

    /// What waits comes first: rewards of the last throw, then an open chest.
    function goOn() {
        if (!entered || phase || !TreasureQuest.active)
            return;
        const data = TreasureQuest.data;
        const rewarded = data.waitingRewards.length > 0;
        piece.standOn(data.fieldPosition);
        hear(TreasureQuest.field(data.fieldPosition).ambient);
        chestOpen = data.collectable && !rewarded;
        if (
            ScenesManager.isSceneOpen("treasurequest/scenes/rewardlayer")
                || ScenesManager.isSceneOpen("treasurequest/scenes/finalrewardlayer")
                || ScenesManager.isSceneOpen("treasurequest/scenes/nextstagelayer")
        )
            return;
        ready = !rewarded && !data.collectable;
        if (rewarded) {
            TreasureQuest.openRewardLayer();
        } else if (data.collectable) {
            jukebox.playTrack("treasureOpen");
            TreasureQuest.openFinalRewardLayer();
        }
    }
    function roll() {
        const data = TreasureQuest.data;
        if (phase)
            return;
        if (data.collectable) {
            goOn();
        } else if (data.running && data.amountThrows < 1) {
            jukebox.playTrack("fail1");
            TreasureQuest.openNoDiceLayer();
        } else {
            phase = "asking";
            TreasureQuest.rollDice();
        }
    }
    function hear(loop: string) {
        if (ambient === loop)
            return;
        if (ambient)
            jukebox.fadeOut(ambient);
        jukebox.fadeIn(loop);
        ambient = loop;
    }

    title: Tr.text("treasurequest.title")
    backdrop: "treasurequest/board"
    night: "#0A0C40"
    until: TreasureQuest.endTime
    help: "treasurequest/scenes/infolayer"
    onClosing: phase = "left"
    Component.onCompleted: piece.standOn(TreasureQuest.data.fieldPosition)
    onEnteredChanged: {
        jukebox.playTrack("boardIntro");
        jukebox.playTrack("introtitle");
        goOn();
    }
    header: IconButton {
        anchors { right: parent.right; top: parent.top; topMargin: 12 }
        icon: TreasureQuest.audio.muted ? "treasurequest/sound off" : "icons/volume"
        name: Tr.text(TreasureQuest.audio.muted ? "treasurequest.sound_on" : "treasurequest.sound_off")
        onClicked: TreasureQuest.audio.muted = !TreasureQuest.audio.muted
    }

    Connections {
        target: TreasureQuest

        function onUpdated() { scene.goOn(); }
    }
    Connections {
        target: ScenesManager

        function onSceneRemoved(address: string) { if (address.startsWith("treasurequest/scenes/")) scene.goOn(); }
    }
    Connections {
        target: TreasureQuest.rolling

        function onSucceeded() {
            const data = TreasureQuest.data;
            if (scene.phase !== "asking" || (!data.way.length && !data.waitingRewards.length)) // nobody knows what fell
                return;
            scene.phase = "moving";
            scene.ready = false;
            throwing.play(data.faces);
        }
        // When the throw has ended in any way, the next one can be made.
        function onChanged() { if (!TreasureQuest.rolling.busy) afterwards.restart(); }
    }
    Connections {
        target: TreasureQuest.finishing

        function onSucceeded() { jukebox.playTrack("treasureOpenNewRound"); }
    }
    Timer {
        id: afterwards
        interval: 0
        onTriggered: {
            if (scene.phase !== "asking")
                return;
            scene.phase = "";
            scene.goOn();
        }
    }
    Timer {
        id: rest
        interval: 900
        onTriggered: {
            scene.phase = "";
            scene.goOn();
        }
    }
    Jukebox {
        id: jukebox
        associatedFeature: TreasureQuest.name

        Track { name: "boardIntro"; address: "treasurequest/Audio/boardIntro"; channel: AudioChannels.Music; loop: true; volume: 0.7 }
        Track { name: "introtitle"; address: "treasurequest/Audio/introtitle" }
        Track { name: "jungleambienceloop"; address: "treasurequest/Audio/jungleambienceloop"; loop: true; volume: 0.6 }
        Track { name: "waterloop"; address: "treasurequest/Audio/waterloop"; loop: true; volume: 0.6 }
        Track { name: "boardgameriverfall"; address: "treasurequest/Audio/boardgameriverfall" }
        Track { name: "boardgamerock"; address: "treasurequest/Audio/boardgamerock" }
        Track { name: "chimprage"; address: "treasurequest/Audio/chimprage" }
        Track { name: "chimpchill1"; address: "treasurequest/Audio/chimpchill1" }
        Track { name: "chimpchill2"; address: "treasurequest/Audio/chimpchill2" }
        Track { name: "chimpchill3"; address: "treasurequest/Audio/chimpchill3" }
        Track { name: "goardgame_monkey2"; address: "treasurequest/Audio/goardgame_monkey2" }
        Track { name: "tree1"; address: "treasurequest/Audio/tree1" }
        Track { name: "fail1"; address: "treasurequest/Audio/fail1" }
        Track { name: "dice_shake"; address: "treasurequest/Audio/dice_shake" }
        Track { name: "dice_throw"; address: "treasurequest/Audio/dice_throw" }
        Track { name: "dice_to_cup"; address: "treasurequest/Audio/dice_to_cup" }
        Track { name: "treasureOpen"; address: "treasurequest/Audio/treasureOpen" }
        Track { name: "treasureOpenNewRound"; address: "treasurequest/Audio/treasureOpenNewRound" }
        Track { name: "junglewalk1"; address: "treasurequest/Audio/junglewalk1" }
        Track { name: "junglewalk2"; address: "treasurequest/Audio/junglewalk2" }
        Track { name: "junglewalk3"; address: "treasurequest/Audio/junglewalk3" }
        Track { name: "templewalk1"; address: "treasurequest/Audio/templewalk1" }
        Track { name: "templewalk2"; address: "treasurequest/Audio/templewalk2" }
        Track { name: "templewalk3"; address: "treasurequest/Audio/templewalk3" }
        Track { name: "waterwalk1"; address: "treasurequest/Audio/waterwalk1" }
        Track { name: "waterwalk2"; address: "treasurequest/Audio/waterwalk2" }
        Track { name: "waterwalk3"; address: "treasurequest/Audio/waterwalk3" }
    }

    world: [
        SkinableImage {
            visible: !scene.chestOpen
            x: chest.x
            y: chest.y
            width: chest.width
            height: chest.height
            address: "treasurequest/boardgamev2default/next_stage_layer/treasure_" + TreasureQuest.data.stage
        },
        TapPlate {
            id: chest
            look: ""
            x: 1092 - 75
            y: 64
            width: 150
            height: 140
            visible: scene.chestOpen
            onTapped: scene.goOn()

            Accessible.role: Accessible.Button
            Accessible.name: Tr.text("treasurequest.chest")
            Accessible.onPressAction: chest.click()

            SkinableImage {
                anchors.fill: parent
                address: "treasurequest/open_treasure_" + TreasureQuest.data.stage
            }
        },
        SkinableImage {
            id: blink
            x: piece.x - 70
            y: piece.y - 55
            opacity: 0

            SequentialAnimation {
                id: blinking
                loops: 2
                NumberAnimation { target: blink; property: "opacity"; from: 0; to: 1; duration: 160 }
                NumberAnimation { target: blink; property: "opacity"; from: 1; to: 0; duration: 260 }
            }
        },
        TreasurePiece {
            id: piece
            onLanded: field => {
                const ground = TreasureQuest.field(field);
                jukebox.playAsOneShot(`${ground.walk}walk${1 + Math.floor(Math.random() * 3)}`);
                scene.hear(ground.ambient);
            }
            onArrived: {
                blink.address = "treasurequest/glow " + TreasureQuest.field(field).blink;
                blinking.restart();
                const sound = TreasureQuest.staySound(way);
                if (sound)
                    jukebox.playAsOneShot(sound === "chimpchill" ? sound + (1 + Math.floor(Math.random() * 3)) : sound);
                rest.restart();
            }
        },
        RollPanel {
            readonly property real fit: Math.min(1, scene.width / 1280)

            x: scene.ready ? 1280 - 24 / fit - width : 1500
            y: 536
            scale: 1 + (1 - fit) * 0.16 // to be touched on a tablet
            transformOrigin: Item.BottomRight
            opacity: scene.ready ? 1 : 0
            enabled: scene.ready
            asking: scene.phase === "asking"
            onRolled: scene.roll()

            Behavior on x { NumberAnimation { duration: 320; easing.type: Easing.OutCubic } }
            Behavior on opacity { NumberAnimation { duration: 220 } }
        },
        DiceThrow {
            id: throwing
            z: 2 // the piece stands below the dice, too
            onSounded: name => jukebox.playAsOneShot(name)
            onFinished: piece.walk(TreasureQuest.data.way)
        }
    ]
}
