pragma ComponentBehavior: Bound

import QtQuick
import Casino.TreasureQuest
import Casino.Ui

/// The open chest: its chips count up, and three more rewards fan out of it one by one.
Scene {
    id: scene

    /// As it was when the chest opened: the next stage has another treasure.
    property treasureQuestData quest

    Keys.onEscapePressed: wayOut.leave()
    Keys.onBackPressed: wayOut.leave()

    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }
    Component.onCompleted: {
        quest = TreasureQuest.data;
        if (quest.finalRewards.length === 0) {
            closeScene();
            return;
        }
        jukebox.playTrack("TreasureOpenRewardAtScreen");
        if (quest.mainPrize > 0) {
            jukebox.playTrack("treasureOpenRainUp");
            sum.run(0, quest.mainPrize);
        }
        sides.show(0);
    }

    Cover { light: 0.9 }
    Rays { anchors.horizontalCenter: parent.horizontalCenter; y: -180; width: 1100; height: 1100 }
    Confetti { anchors.fill: parent }
    Item {
        x: (scene.width - width) / 2
        width: 1280
        height: 720

        Lettering { x: 640 - width / 2; y: 14; width: Math.min(implicitWidth, 800); text: Theme.buttonText(Tr.text("treasurequest.treasure")); size: 54; look: "moon" }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 82
            spacing: Theme.space.tile
            visible: scene.quest.mainPrize > 0

            SkinableImage { width: 84; height: 84; address: "icons/chips" }
            Amount { height: 84; text: sum.text; color: AssetManager.color("treasurequest/palette/value"); font.pixelSize: 78; verticalAlignment: Text.AlignVCenter }
        }
        SkinableImage {
            id: chest
            x: 640 - 160
            y: 312
            width: 320
            height: 305
            address: "treasurequest/open_treasure_" + scene.quest.stage

            ScaleAnimator { target: chest; from: 0.5; to: 1; duration: 460; easing.type: Easing.OutBack; running: true }
        }
        Repeater {
            id: sides

            function show(index: int) {
                const side = itemAt(index) as SideReward;
                if (!side)
                    return;
                jukebox.playAsOneShot("betlayer_wush1");
                side.move();
            }

            model: RewardHelper.of(scene.quest.sideRewards)

            SideReward {
                required property int index
                required property var modelData

                reward: modelData
                longAmount: true
                target: [Qt.point(236, 250), Qt.point(540, 186), Qt.point(844, 250)][index]
                turn: [-10, 0, 10][index]
                onArrived: sides.show(index + 1)
            }
        }
        DefaultButton {
            x: 640 - width / 2
            y: 622
            width: Math.max(340, implicitWidth)
            hero: true
            text: Tr.text("treasurequest.collect")
            follows: TreasureQuest.finishing
            onClicked: TreasureQuest.collectFinalReward()
        }
    }
    Connections {
        target: TreasureQuest.finishing

        function onSucceeded() { scene.closeScene(); }
        // The quest has ended meanwhile.
        function onFailed() { if (!TreasureQuest.data.collectable) scene.closeScene(); }
    }
    WayOut { id: wayOut; follows: TreasureQuest.finishing }
    NumberTicker { id: sum; duration: 1600; easing.type: Easing.OutBack }
    Jukebox {
        id: jukebox
        associatedFeature: TreasureQuest.name
        Track { name: "TreasureOpenRewardAtScreen"; address: "treasurequest/Audio/Layers/TreasureOpenRewardAtScreen" }
        Track { name: "treasureOpenRainUp"; address: "treasurequest/Audio/Layers/treasureOpenRainUp" }
        Track { name: "betlayer_wush1"; address: "treasurequest/Audio/Layers/betlayer_wush1" }
    }
}
