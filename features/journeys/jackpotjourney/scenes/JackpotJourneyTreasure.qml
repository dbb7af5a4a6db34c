pragma ComponentBehavior: Bound

import QtQuick
import Casino.JackpotJourney
import Casino.Ui

/// The end of the chart: all its stars rain into the chest, faster and faster, until it bursts open.
Scene {
    id: scene

    readonly property var art: bundle.contents
    /// In seconds.
    property int timeToFillChest: 5
    property int remaining: 0
    property int total: 0
    property var rewards: []
    property bool opening: false
    property bool open: false
    readonly property bool complete: JackpotJourney.treasureOpen

    /// One of those that take turns.
    signal starFalls(int which)

    function openTreasure() {
        opening = true;
        stars.run(remaining, timeToFillChest);
        sequence.start();
    }
    function spawnStar() {
        --remaining;
        kling.playbackRate = Math.min(3, kling.playbackRate + 0.01 + 0.4 / Math.max(1, total));
        starFalls(remaining % rain.count);
    }
    function hit() {
        sounds.playAsOneShot("kling");
        chest.setAnimation(0, "hit", false);
        flash.restart();
    }

    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }
    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()
    Component.onCompleted: {
        remaining = JackpotJourney.starsCollected;
        total = JackpotJourney.starsTotal;
        rewards = RewardHelper.of(JackpotJourney.finalNode.rewards);
    }

    Connections {
        target: JackpotJourney.acting
        function onSucceeded() {
            scene.closeScene();
        }
    }
    Jukebox {
        id: sounds
        associatedFeature: JackpotJourney.name
        Track { id: kling; name: "kling"; address: "jackpotjourney/kling" }
        Track { name: "epic_hit"; address: "jackpotjourney/epic_hit" }
        Track { name: "impact"; address: "jackpotjourney/impact" }
        Track { name: "firework"; address: "jackpotjourney/firework" }
        Track { name: "treasure"; address: "jackpotjourney/treasure" }
    }
    WeightedCallbackSequence { id: stars; onCalled: scene.spawnStar() }

    Rectangle { anchors.fill: parent; color: AssetManager.color("jackpotjourney/palette/deep") }
    DlcBundle { id: bundle; address: JackpotJourney.currentMap ? "jackpotjourney/" + JackpotJourney.currentMap : "" }
    Item {
        anchors.fill: parent
        clip: true

        // The chart rolls by.
        Image {
            id: chart
            source: scene.art["map"] ?? ""
            width: scene.width
            height: width * 0.9
            fillMode: Image.PreserveAspectCrop
            opacity: 0.85
            asynchronous: true
        }
        Image {
            source: chart.source
            y: chart.y + chart.height
            width: chart.width
            height: chart.height
            fillMode: Image.PreserveAspectCrop
            opacity: chart.opacity
            mirrorVertically: true
            asynchronous: true
        }
    }
    ParallelAnimation {
        running: scene.opening
        NumberAnimation {
            target: chart
            property: "y"
            to: -chart.height
            duration: scene.timeToFillChest * 1000
            easing.type: Easing.InOutSine
        }
        NumberAnimation { target: chart; property: "opacity"; to: 0.2; duration: scene.timeToFillChest * 1000; easing.type: Easing.InQuad }
    }
    Rays {
        x: (scene.width - width) / 2
        y: -140
        width: 1000
        height: 1000
        opacity: scene.open ? 1 : 0

        Behavior on opacity { NumberAnimation { duration: 600 } }
    }
    Glow {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 120
        width: 760
        height: 520
        color: Theme.color.glowValue
        opacity: scene.complete ? 0.8 : 0.3
    }
    SkinableSkeletonGraphic {
        id: chest
        address: scene.open ? "jackpotjourney/chest open" : "jackpotjourney/chest"
        anchors.horizontalCenter: parent.horizontalCenter
        y: scene.open ? 90 : 200
        startingAnimation: "idle"
        onCompleted: (track, name) => { if (name !== "idle") setAnimation(0, "idle", true); }

        Behavior on y { NumberAnimation { duration: 300; easing.type: Easing.OutBack } }
    }
    Glow { id: light; anchors.centerIn: chest; width: 520; height: 460; color: "white"; opacity: 0 }
    NumberAnimation { id: flash; target: light; property: "opacity"; from: 0.7; to: 0; duration: 400 }
    // The open chest is painted before the closed one bursts.
    SkinableImage { opacity: 0; address: "jackpotjourney/chest open" }
    Repeater {
        id: rain
        model: 12 // never more at once: each falls again and again

        SkinableImage {
            id: star

            required property int index
            property real place

            visible: flight.running
            address: "jackpotjourney/common/star_1"
            width: 64
            height: 64

            Connections {
                target: scene
                function onStarFalls(which) {
                    if (which !== star.index)
                        return;
                    flight.complete();
                    star.place = Math.random();
                    flight.start();
                }
            }
            ParallelAnimation {
                id: flight
                onFinished: scene.hit()
                NumberAnimation {
                    target: star
                    property: "x"
                    from: star.place * scene.width
                    to: scene.width / 2 - 32
                    duration: 300
                    easing.type: Easing.InQuad
                }
                NumberAnimation { target: star; property: "y"; from: -70; to: 320; duration: 300; easing.type: Easing.InQuad }
                NumberAnimation { target: star; property: "rotation"; from: 0; to: 240; duration: 300 }
            }
        }
    }
    SequentialAnimation {
        id: sequence

        ParallelAnimation {
            NumberAnimation {
                target: chest
                property: "scale"
                to: 1.25
                duration: scene.timeToFillChest * 1000
                easing.type: Easing.InQuad
            }
            SequentialAnimation {
                PauseAnimation { duration: (scene.timeToFillChest - 0.5) * 1000 }
                ScriptAction { script: sounds.playTrack("epic_hit") }
            }
        }
        NumberAnimation { target: counter; property: "opacity"; to: 0; duration: 500 }
        PauseAnimation { duration: 300 }
        NumberAnimation { target: light; property: "opacity"; to: 1; duration: 250 }
        ScriptAction {
            script: {
                scene.open = true;
                chest.scale = 1;
                chest.setAnimation(0, "open", false);
                for (const track of ["impact", "firework", "treasure"])
                    sounds.playTrack(track);
            }
        }
        NumberAnimation { target: light; property: "opacity"; to: 0; duration: 500 }
    }
    Confetti {
        visible: scene.open
        anchors.fill: parent
        scale: scene.open ? 1 : 0.5

        Behavior on scale { NumberAnimation { duration: 700; easing.type: Easing.OutCubic } }
    }
    Lettering {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 22
        width: Math.min(implicitWidth, scene.width * 0.7)
        size: 60
        text: Theme.buttonText(Tr.text("jackpotjourney.treasure"))
    }
    Plate {
        id: counter
        look: "pill value"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 128
        width: 210
        height: 60

        SkinableImage { address: "jackpotjourney/common/star_1"; x: 14; y: 8; width: 44; height: 44 }
        // A plain Text, because the number changes with every star: a Caption would be painted anew each time, and a
        // Headline would look for its size.
        Text {
            x: 62
            width: 136
            height: 60
            font.family: Theme.font.display
            font.pixelSize: 34
            color: Ink.value
            textFormat: Text.PlainText
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
            text: scene.remaining + "/" + scene.total
        }
    }
    Column {
        visible: !scene.opening
        anchors.horizontalCenter: parent.horizontalCenter
        y: 546
        width: 620
        spacing: 14

        Plate {
            look: "panel"
            width: parent.width
            height: 62

            Headline {
                x: 16
                width: parent.width - 32
                height: 62
                verticalAlignment: Text.AlignVCenter
                horizontalAlignment: Text.AlignHCenter
                text: Tr.text(
                    JackpotJourney.allStars ? "jackpotjourney.complete"
                        : scene.complete ? "jackpotjourney.treasure_ready"
                        : "jackpotjourney.missing_stars",
                    {amount: scene.total - scene.remaining}
                )
            }
        }
        DefaultButton {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 360
            hero: scene.complete
            kind: DefaultButton.Primary
            text: Tr.text(scene.complete ? "jackpotjourney.open_treasure" : "div.got_it")
            onClicked: scene.complete ? scene.openTreasure() : scene.closeScene()
        }
    }
    PrizeRow {
        y: 392
        visible: scale > 0
        scale: scene.open ? 1 : 0

        Behavior on scale { NumberAnimation { duration: 500; easing.type: Easing.OutBack } }
        Repeater {
            model: scene.rewards

            RewardItem { required property var modelData; reward: modelData }
        }
    }
    DefaultButton {
        visible: scene.open
        anchors.horizontalCenter: parent.horizontalCenter
        y: 612
        width: 360
        hero: true
        text: Tr.text("jackpotjourney.milestoneview_collect")
        follows: JackpotJourney.acting
        onClicked: JackpotJourney.collectFinalReward()
    }
    CloseButton {
        visible: !scene.opening || scene.open
        x: scene.width - width - Theme.space.edge - Stage.notch
        y: 16
        onClicked: scene.closeScene()
    }
}
