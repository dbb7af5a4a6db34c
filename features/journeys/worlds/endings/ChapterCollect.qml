pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// Three chests on a stage. The one that has been earned steps forward, bursts its chains and gives what it holds.
Scene {
    id: scene

    /// The journey's records change as soon as the reward is booked, and the stage stays as it is.
    property chapterNodeData endpoint
    property chapterData chapter
    property int opened: -1
    property bool unlocking: false
    property bool rewarded: false
    /// How far the chosen chest has stepped into the middle. The other two make room at its sides.
    property real advance
    readonly property var rewards: RewardHelper.of(endpoint.stageConfigs[opened]?.rewards ?? [])
    readonly property int allRewards: {
        let sum = 0;
        for (const stage of endpoint.stageConfigs)
            sum += stage.isCollectable ? stage.rewards.length : 0;
        return sum;
    }

    seeThrough: false
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }
    onClosing: JourneyWorlds.chestsClosed()
    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()
    Component.onCompleted: {
        endpoint = JourneyEndings.endpoint;
        chapter = JourneyWorlds.activeChapter;
        opened = JourneyEndings.chestToOpen();
        if (opened < 0) {
            closeScene();
            return;
        }
        opening.start();
    }

    NumberAnimation on advance { running: scene.opened >= 0; from: 0; to: 1; duration: 700; easing.type: Easing.InOutBack }
    onUnlockingChanged: sounds.playTrack("chest" + (opened + 1))

    Connections {
        target: JourneyEndings.opening
        function onSucceeded() {
            scene.closeScene();
        }
    }
    Jukebox {
        id: sounds
        associatedFeature: JourneyWorlds.name
        Track { name: "chest1"; address: "journeyworlds/sounds/chapter-collect/zb-bigchest-chest1_unlock" }
        Track { name: "chest2"; address: "journeyworlds/sounds/chapter-collect/zb-bigchest-chest2_unlock" }
        Track { name: "chest3"; address: "journeyworlds/sounds/chapter-collect/zb-bigchest-chest3_unlock" }
        Track { name: "collect"; address: "journeyworlds/sounds/collect" }
    }
    SkinableImage {
        anchors.centerIn: parent
        width: 1680
        height: 720
        scale: Math.max(1, scene.width / width)
        address: "journeyworlds/endings/stage"
    }
    Rays { id: rays; x: (scene.width - width) / 2; y: -110; width: 1000; height: 1000; opacity: 0 }
    Lettering {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 26
        width: Math.min(implicitWidth, scene.width * 0.7)
        size: 60
        text: Theme.buttonText(Tr.text(scene.allRewards >= 2 ? "journey-worlds.your_rewards" : "journey-worlds.your_reward"))
    }
    Plate {
        look: "pill plain"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 104
        width: won.width + 44
        height: 40

        Label {
            id: won
            anchors.centerIn: parent
            font.pixelSize: Theme.size.tile
            text: scene.opened < 0 ? "" : Tr.text("journey-worlds.won_chest_" + (scene.opened + 1))
        }
    }
    Repeater {
        id: chests
        model: Math.min(3, scene.endpoint.stageConfigs.length)

        Item {
            id: place

            required property int index
            readonly property journeyStageConfig stage: scene.endpoint.stageConfigs[index]
            readonly property bool chosen: index === scene.opened
            readonly property string metal: "journeyworlds/chapter/great-chest-" + (index + 1)
            readonly property string stance: "chest-"
                + (index + 1)
                + "-idle-"
                + (stage.isCollected || (chosen && scene.rewarded) ? "opened" : "chained")
            readonly property real forward: chosen ? scene.advance : 0
            readonly property int side: chosen ? 0 : index === (scene.opened === 0 ? 1 : 0) ? -1 : 1

            x: scene.width / 2 + 330 * ((index - 1) * (1 - scene.advance) + side * scene.advance) - width / 2
            y: chosen && scene.rewarded ? 160 : 250 + 30 * forward - (index === 1 ? 26 * (1 - scene.advance) : 0)
            z: chosen ? 1 : 0
            width: 240
            height: 224
            scale: (0.85 + 0.45 * forward) * (scene.rewarded ? 0.84 : 1)
            opacity: chosen || !scene.rewarded ? 1 : 0

            Behavior on y { enabled: scene.rewarded; NumberAnimation { duration: 500; easing.type: Easing.OutBack } }
            Behavior on scale { enabled: scene.rewarded; NumberAnimation { duration: 500; easing.type: Easing.OutBack } }
            Behavior on opacity { NumberAnimation { duration: 500 } }
            Glow { visible: place.chosen; anchors.centerIn: parent; width: 420; height: 360; color: Theme.color.glowValue; opacity: 0.7 }
            SkinableSkeletonGraphic {
                id: body
                address: place.metal + "-" + (place.stance.endsWith("opened") ? "opened" : "chained")
                startingAnimation: place.stance

                Connections {
                    target: scene
                    function onUnlockingChanged() {
                        if (place.chosen)
                            body.setAnimation(0, "chest-" + (place.index + 1) + "-unlock-mob-shake", false);
                    }
                }
                onCompleted: (track, name) => { if (name.includes("unlock")) scene.rewarded = true; }
            }
            Plate {
                look: lit ? "pill value" : "pill"
                readonly property bool lit: scene.chapter.starAmountCollected >= JourneyTools.goalOf(scene.endpoint, place.index)
                anchors.horizontalCenter: parent.horizontalCenter
                y: 218
                width: 108
                height: 40
                opacity: scene.rewarded ? 0 : 1

                SkinableImage {
                    address: parent.lit ? "journeyworlds/general/star-full" : "journeyworlds/general/star-empty"
                    x: 10
                    y: 3
                    width: 34
                    height: 34
                }
                Caption { x: 46; width: 54; height: 40; text: JourneyTools.goalOf(scene.endpoint, place.index); size: 24; color: Ink.main }
            }
        }
    }
    SequentialAnimation {
        id: opening
        PauseAnimation { duration: 900 }
        PropertyAction { target: scene; property: "unlocking"; value: true }
        NumberAnimation { target: rays; property: "opacity"; to: 0.8; duration: 600 }
    }
    Plate {
        look: "on art" // for the colour of its number
        anchors.horizontalCenter: parent.horizontalCenter
        visible: !scene.rewarded
        y: 620
        width: 520
        height: 28

        ProgressBar {
            anchors.fill: parent
            progress: scene.chapter.starAmountTotal > 0 ? scene.chapter.starAmountCollected / scene.chapter.starAmountTotal : 0
            progressText: scene.chapter.starAmountCollected + " / " + scene.chapter.starAmountTotal
        }
    }
    PrizeRow {
        y: 410
        opacity: scene.rewarded ? 1 : 0

        Behavior on opacity { NumberAnimation { duration: 500 } }
        Repeater {
            model: scene.rewarded ? scene.rewards : []

            RewardItem {
                id: prize
                required property var modelData
                required property int index
                reward: modelData
                best: scene.rewards.length === 1
                scale: 0

                SequentialAnimation {
                    running: true
                    PauseAnimation { duration: prize.index * 100 }
                    NumberAnimation { target: prize; property: "scale"; from: 0; to: 1; duration: 300; easing.type: Easing.OutBack }
                    ScriptAction { script: if (prize.index === 0) sounds.playTrack("collect") }
                }
            }
        }
    }
    DefaultButton {
        visible: scene.rewarded
        anchors.horizontalCenter: parent.horizontalCenter
        y: 620
        width: 340
        hero: true
        text: Tr.text("journey-worlds.collect")
        follows: JourneyEndings.opening
        onClicked: JourneyEndings.collectChest(scene.endpoint.index, scene.endpoint.stageConfigs[scene.opened].stageNumber)
    }
    CloseButton { x: scene.width - width - Theme.space.edge - Stage.notch; y: 16; onClicked: scene.closeScene() }
}
