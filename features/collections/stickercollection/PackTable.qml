pragma ComponentBehavior: Bound

import QtQuick
import Casino.Stickers
import Casino.Ui

/// A sealed pack that the player cuts open. Its stickers fly into a fan, turn over and bob, until a tap sends them away.
Scene {
    id: scene

    required property stickerPackObject pack
    /// A sealed pack may not name them all yet.
    property var stickers: pack.stickers
    property string text
    /// True while an heir has something to do before the stickers leave, such as paying for the spare ones.
    property bool paying: false
    readonly property int count: stickers.length
    readonly property alias cards: cards
    readonly property string look: `stickercollection/content/collections/${StickerCollection.season}/`
    property bool quick: false
    property bool revealed: false
    property bool cutByItself: false
    property bool leaving: false
    property int dealt: 0
    property int gone: 0

    signal sent
    signal cardDealt(which: int)
    signal cardSent(which: int)
    /// Its card answers with the place of its stars.
    signal placeAsked(which: int)
    property point starPlace

    /// Milliseconds for one card, read anew for each.
    function pace(): real {
        return 1000 * StickerLook.revealTime(count, quick);
    }
    function hurry() {
        if (!cutter.open || leaving)
            return;
        quick = true;
        if (revealed)
            leave();
    }
    function leave() {
        if (leaving)
            return;
        leaving = true;
        patience.stop();
        StickerScenes.playCloseSound();
        sent();
        exitWhenPaid();
    }
    function exitWhenPaid() {
        if (leaving && !paying && !exit.running)
            exit.start();
    }

    // Nothing below it is drawn until it leaves.
    seeThrough: leaving && !paying
    entered: night.opacity === 1
    onPayingChanged: exitWhenPaid()
    Keys.onEscapePressed: hurry()
    Keys.onBackPressed: hurry()

    Rectangle {
        id: night
        anchors.fill: parent
        color: Theme.color.window

        SkinableImage {
            anchors.centerIn: parent
            width: 1680
            height: 720
            scale: Math.max(1, scene.width / width)
            address: scene.look + "backdrop"
        }
        Rays {
            visible: cutter.open
            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height * 0.7 - height / 2
            width: 1300
            height: 1300
            color: "#FFC86A"
        }
        NumberAnimation on opacity { from: 0; to: 1; duration: 500 }
    }
    Item {
        anchors.fill: parent
        enabled: scene.dealt > 0 && !scene.leaving // before that, another stroke is still meant to cut
        Accessible.role: Accessible.Button
        Accessible.name: Tr.text(scene.revealed ? "sticker.tap_to_continue" : "sticker.hurry")
        Accessible.onPressAction: scene.hurry()

        TapArea { onTapped: scene.hurry() }
        Swipe { } // which is no tap: it would be a late cut
    }

    Item {
        id: table
        x: (parent.width - width) / 2
        width: 1280
        height: 720
        scale: Math.min(1, scene.width / width)

        Glow {
            x: 640 - 420
            y: 250 - 260
            width: 840
            height: 520
            color: "#FFD27A"
            opacity: 0.4
            visible: !cutter.open
        }
        CardFan {
            id: fan
            x: 40
            y: 176
            width: 1200
            step: Math.min(224, 990 / Math.max(1, scene.count - 1))
            drop: 50
            turn: 10
            model: RecordModel { id: cards; records: scene.stickers }
            delegate: PackCard { table: scene; stage: table }
        }
        Item {
            id: sealed
            width: 1280
            height: 720

            NumberAnimation on y { from: -640; to: 0; duration: 800; easing.type: Easing.OutBounce }
            PackCutter {
                id: cutter
                x: -200
                width: 1680
                height: 720
                enabled: !open
                visible: fall.opacity > 0
                pack: Qt.rect(840 - 165, 140, 330, 462)
                name: Tr.text("sticker.open_pack")
                sound: "stickercollection/sounds/cf-pack-cut"
                feature: StickerCollection.name
                onOpened: {
                    hint.due = false;
                    fall.start();
                    dealing.start();
                }

                PackPicture { anchors.fill: parent; tier: scene.pack.tier }
            }
        }
        SequentialAnimation {
            id: fall
            property real opacity: 1
            PauseAnimation { duration: 1000 }
            PropertyAction { target: fall; property: "opacity"; value: 0 }
        }
        SkinableImage {
            x: 640 - 235
            y: 205
            visible: hint.due
            address: "stickercollection/cut line"
        }
        // A swipe may begin on it.
        SkinableImage {
            id: scissors

            property real sway

            x: 336 + sway
            y: 179
            width: 62
            height: 62
            rotation: 90
            visible: hint.due
            address: "stickercollection/scissors"
            Accessible.role: Accessible.Button
            Accessible.name: Tr.text("sticker.cut_here")
            Accessible.onPressAction: cutter.cutOpen()

            MouseArea { anchors.fill: parent; onPressed: mouse => mouse.accepted = false }
            SequentialAnimation on sway {
                running: scissors.visible && !cutter.swiping
                loops: Animation.Infinite
                NumberAnimation { to: 28; duration: 700; easing.type: Easing.InOutSine }
                NumberAnimation { to: 0; duration: 700; easing.type: Easing.InOutSine }
            }
        }
        Plate {
            look: "pill"
            visible: words.text !== ""
            anchors.horizontalCenter: parent.horizontalCenter
            y: 16
            width: words.implicitWidth + 48
            height: 44

            Label { id: words; anchors.centerIn: parent; font.pixelSize: Theme.size.tile; text: scene.text; wrapMode: Text.NoWrap }
        }
        Plate {
            look: "pill"
            visible: (scene.revealed && !scene.leaving) || hint.due
            anchors.horizontalCenter: parent.horizontalCenter
            y: 632
            width: advice.implicitWidth + 56
            height: 52

            Caption {
                id: advice
                anchors.centerIn: parent
                text: Tr.text(scene.revealed ? "sticker.tap_to_continue" : "sticker.cut")
                size: 27
                family: Theme.font.display
                color: Ink.main
            }
        }
    }

    Timer { id: hint; property bool due: false; interval: 2000; running: true; onTriggered: hint.due = !cutter.open }
    // Nothing happens behind another screen, such as that of a new level.
    Timer {
        interval: 1000 * StickerCollection.packPatience
        running: scene.visible && !cutter.open
        onTriggered: {
            scene.cutByItself = true;
            cutter.cutOpen();
        }
    }
    // The stickers leave by themselves when the player has hurried them or plays on: after the time it takes to look at
    // each.
    Timer { id: patience; interval: 3000 + 1000 * scene.count; onTriggered: scene.visible ? scene.leave() : restart() }

    // One card after the other leaves the pack.
    SequentialAnimation {
        id: dealing
        PauseAnimation { duration: 500 }
        ScriptAction {
            script: {
                scene.sounds.playTrack("cf-pack-open");
                scene.dealNext();
            }
        }
    }
    Timer { id: next; onTriggered: scene.dealNext() }
    function dealNext() {
        if (dealt >= count) {
            revealed = true;
            // A player who has touched nothing may have looked away: the stickers wait for him, unless a game goes on
            // behind them.
            if (quick || (cutByItself && BaseScenes.state === BaseScenes.Playing))
                patience.start();
            return;
        }
        cardDealt(dealt);
        dealt += 1;
        next.interval = pace();
        next.start();
    }
    // And away, the last one first.
    Timer {
        id: exit
        interval: 100
        repeat: true
        triggeredOnStart: true
        onTriggered: {
            if (scene.gone < scene.count) {
                scene.gone += 1;
                scene.cardSent(scene.count - scene.gone);
            } else {
                exit.stop();
                scene.closeScene();
            }
        }
    }
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: 250 }

    readonly property Jukebox sounds: Jukebox {
        associatedFeature: StickerCollection.name

        Track { name: "cf-pack-open"; address: "stickercollection/sounds/cf-pack-open" }
        Track { name: "Legendary"; address: "stickercollection/sounds/legendary" }
        Track { name: "Fly_1"; address: "stickercollection/sounds/fly_1" }
        Track { name: "Fly_2"; address: "stickercollection/sounds/fly_2" }
        Track { name: "Fly_3"; address: "stickercollection/sounds/fly_3" }
        Track { name: "Fly_4"; address: "stickercollection/sounds/fly_4" }
        Track { name: "Star"; address: "stickercollection/sounds/star" }
    }
}
