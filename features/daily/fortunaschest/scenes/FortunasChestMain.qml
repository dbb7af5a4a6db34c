pragma ComponentBehavior: Bound

import QtQuick
import Casino.DailyCommon
import Casino.FortunasChest
import Casino.Ui

/// The temple with the chest and its tasks.
FeatureScene {
    id: scene

    readonly property fortunaChest chest: FortunasChest.chest
    readonly property chestControls controls: FortunasChest.controls
    /// The dearer chests stand in the place of the tasks.
    property bool upgrading: false
    readonly property bool opening: sequence.running
    property string claimedArt: chest.art
    /// The player has come to open the chest. What Fortuna has to say comes first.
    property bool opensAtOnce: false
    /// The tasks have left for the opening.
    readonly property bool cleared: opening || upgrading

    function goBack() {
        if (tutorial.step > 0)
            tutorial.step = 0;
        else if (upgrading && !opening)
            upgrading = false;
        else
            closeScene();
    }
    function openWhenTold() {
        if (!opensAtOnce || tutorial.step > 0)
            return;
        opensAtOnce = false;
        FortunasChest.openChest(false);
    }
    function follow() {
        if (opening)
            return;
        if (FortunasChest.isUpgrade()) {
            upgrading = false;
            flash.restart();
            jukebox.playTrack("Reward");
        }
        if (tutorial.step === 0 && !FortunasChest.opening.busy)
            tutorial.step = FortunasChest.nextTutorial();
    }

    backdrop: "fortunachest/temple"
    night: "#800A1450"
    help: upgrading || opening ? "" : "fortunachest/scenes/fortunafaqlayer"
    header: [
        ChestHeadline {
            anchors.fill: parent
            titleLook: scene.titleLook
            upgrading: scene.upgrading
            visible: !scene.opening && !wallet.shown
        },
        GiftWallet { id: wallet; anchors.centerIn: parent; pinned: scene.opening; waits: true }
    ]
    tools: IconButton {
        visible: scene.upgrading && !scene.opening
        glyph: "back"
        name: Tr.text("fortuna.back")
        onClicked: scene.upgrading = false
    }
    onClosing: {
        jukebox.fadeAllOut(1);
        if (opening)
            FortunasChest.askForTasks(); // the rewards are booked, and the next chest stands there
    }
    Component.onCompleted: {
        jukebox.fadeIn("Music");
        opensAtOnce = String(parameter.goto ?? "").toLowerCase() === "open" && controls.free;
        follow();
        openWhenTold();
        FortunasChest.askForTasks();
    }

    world: [
        Item {
            id: statue
            width: 580
            height: 720
            opacity: scene.opening ? 0 : 1

            Behavior on opacity { NumberAnimation { duration: 400 } }

            SkinableImage { id: fortuna; x: 144; y: 127; width: 300; height: 300; address: scene.chest.art + "/ft_fortuna_body" }
            SkinableImage { x: 60; y: 190; visible: scene.chest.upgraded; address: scene.chest.art + "/ft_chest_glow" }
            SkinableImage { id: chestImage; x: 140; y: 270; transformOrigin: Item.Bottom; address: scene.chest.art + "/ft_challenge_chest" }
            Glow {
                id: burst
                x: -60
                y: 60
                width: 700
                height: 600
                color: Theme.color.glowValue
                opacity: 0
                visible: opacity > 0
            }
            ChestStones { x: 290 - 124; y: 530; spacing: 4 }
            DefaultButton {
                visible: !scene.chest.upgraded && !scene.cleared && scene.chest.tasks.length > 0
                x: 160
                y: 636
                width: 260
                height: 60
                kind: DefaultButton.Price
                costs: false
                text: Tr.text("fortuna.upgrade")
                onClicked: scene.upgrading = true
            }
            Rectangle {
                visible: scene.chest.upgraded && !scene.opening
                x: 290 - width / 2
                y: 640
                width: better.width + 44
                height: 50
                radius: 25
                color: AssetManager.color("fortunachest/palette/plate")

                Caption {
                    id: better
                    x: 22
                    width: implicitWidth
                    height: 50
                    text: Tr.text(scene.chest.golden ? "fortuna.gold_chest" : "fortuna.red_chest")
                    size: Theme.size.title
                    color: AssetManager.color("fortunachest/palette/gold")
                }
            }
        },
        LoadingView {
            x: 604
            y: 108
            width: 652
            height: 520
            visible: !scene.cleared || rows.leaving
            opacity: scene.upgrading ? 0 : 1
            loading: FortunasChest.loading
            overArt: true
            empty {
                icon: "fortunachest/icons/chest 0"
                title: Tr.text("fortuna.no_tasks")
                text: Tr.text("fortuna.no_tasks_text")
                action: Tr.text("div.try_again")
                onClicked: FortunasChest.askForTasks()
            }

            Behavior on opacity { NumberAnimation { duration: 250 } }

            Repeater {
                id: rows

                property bool leaving: false

                model: RecordModel { records: scene.chest.tasks; key: "id" }

                Challenge {
                    id: row

                    required property chestTask record
                    required property int index

                    task: record
                    next: index === scene.chest.firstOpenTask
                    x: scene.opening ? 1100 : 0
                    y: index * 178

                    Behavior on x {
                        SequentialAnimation {
                            PauseAnimation { duration: Math.max(0, row.index) * 100 }
                            NumberAnimation { duration: 450; easing.type: Easing.InBack }
                        }
                    }
                }
            }
        },
        UpgradeChest {
            x: 604 + (652 - width) / 2
            y: 108
            opacity: scene.upgrading ? 1 : 0
            visible: opacity > 0
            enabled: scene.upgrading

            Behavior on opacity { NumberAnimation { duration: 250 } }
        },
        Rectangle {
            visible: scene.controls.hint && !scene.cleared
            x: 930 - width / 2
            y: 648
            width: Math.min(652, hint.width + 52)
            height: 44
            radius: 22
            color: AssetManager.color("fortunachest/palette/plate")

            Row {
                id: hint
                anchors.centerIn: parent
                scale: Math.min(1, 612 / width)

                Repeater {
                    // What is left to do stands between stars.
                    model: Tr.text("fortuna.hint" + Math.min(2, scene.chest.completedTasksCount)).split("*")

                    Label {
                        required property string modelData
                        required property int index

                        text: modelData.replace(/^ | $/g, "\u00A0")
                        color: AssetManager.color(index % 2 ? "fortunachest/palette/gold" : "fortunachest/palette/light")
                        font.pixelSize: Theme.size.tile
                    }
                }
            }
        },
        Row {
            visible: !scene.cleared
            x: 930 - width / 2
            y: 638
            spacing: Theme.space.card

            TimeLeft { visible: scene.controls.timer; height: 62; size: Theme.size.title; text: lock.text }
            DefaultButton {
                visible: scene.controls.joker
                height: 62
                width: Math.max(320, implicitWidth)
                kind: DefaultButton.Price
                icon: "icons/joker"
                text: FortunasChest.jokerPriceClaim + " " + Tr.text("joker.open_now")
                follows: FortunasChest.opening
                onClicked: FortunasChest.openChest(true)
            }
            DefaultButton {
                visible: scene.controls.free
                height: Theme.measure.big
                width: Math.max(360, implicitWidth)
                kind: DefaultButton.Primary
                text: Tr.text("fortuna.open_chest")
                follows: FortunasChest.opening
                onClicked: FortunasChest.openChest(false)
            }
        },
        OpenSequence {
            id: sequence
            jukebox: jukebox
            onCollected: {
                wallet.show();
                FortunasChest.askForTasks();
                reset();
                newChest.restart();
                jukebox.fadeIn("Music");
                scene.follow();
            }
        },
        TutorialOverlay {
            id: tutorial
            x: -200
            z: 1
            onStepChanged: {
                if (step > 0)
                    return;
                scene.openWhenTold();
                scene.follow();
            }
        }
    ]

    Countdown { id: lock; until: scene.chest.lockedUntil }
    Jukebox {
        id: jukebox
        associatedFeature: FortunasChest.name

        Track { name: "Music"; address: "fortunachest/music"; channel: AudioChannels.Music; loop: true }
        Track { name: "Open"; address: "fortunachest/open" }
        Track { name: "Reward"; address: "fortunachest/reward" }
    }
    Connections {
        target: FortunasChest

        function onUpdated() { scene.follow(); }
    }
    Connections {
        target: FortunasChest.opening

        // A push may bring the next chest before the answer about this one.
        function onChanged() {
            if (FortunasChest.opening.busy)
                scene.claimedArt = scene.chest.art;
        }
        function onSucceeded() {
            scene.upgrading = false;
            leaving.restart();
            sequence.play(FortunasChest.rewards, scene.claimedArt);
        }
    }
    SequentialAnimation {
        id: leaving

        PropertyAction { target: rows; property: "leaving"; value: true }
        PauseAnimation { duration: 900 }
        PropertyAction { target: rows; property: "leaving"; value: false }
    }
    SequentialAnimation {
        id: flash

        NumberAnimation { target: burst; property: "opacity"; from: 0; to: 1; duration: 200 }
        ParallelAnimation {
            NumberAnimation { target: burst; property: "opacity"; to: 0; duration: 900 }
            NumberAnimation { target: chestImage; property: "scale"; from: 1.25; to: 1; duration: 700; easing.type: Easing.OutBack }
        }
    }
    ParallelAnimation {
        id: newChest

        NumberAnimation { target: chestImage; property: "scale"; from: 0.5; to: 1; duration: 500; easing.type: Easing.OutBack }
        NumberAnimation { target: fortuna; property: "y"; from: 300; to: 127; duration: 700; easing.type: Easing.OutCubic }
    }
}
