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
        if (quest.finalRewards.length === 0 && !quest.collectable) { // an empty chest still ends its stage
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
    Rays { anchors.horizontalCenter: parent.horizontalCenter; y: -410; width: 1700; height: 1700 }
    Glow { anchors.horizontalCenter: parent.horizontalCenter; y: 90; width: 900; height: 700; color: Theme.color.glowValue; opacity: 0.8 }
    Confetti { anchors.fill: parent }
    Item {
        x: (scene.width - width) / 2
        width: 1280
        height: 720

        Repeater { // what flies up out of the chest
            model: [
                { x: 132, y: 208, size: 72, turn: -24 }, { x: 242, y: 474, size: 56, turn: 24 }, { x: 97, y: 593, size: 66, turn: -12 },
                { x: 1149, y: 205, size: 74, turn: 20 }, { x: 1038, y: 498, size: 56, turn: -20 }, { x: 1184, y: 594, size: 68, turn: 16 },
                { x: 454, y: 470, size: 36, turn: 20 }, { x: 831, y: 467, size: 38, turn: -20 }, { x: 406, y: 422, size: 28, turn: -30 },
                { x: 881, y: 417, size: 30, turn: 30 }
            ]

            SkinableImage {
                required property var modelData
                address: "icons/chips"
                x: modelData.x - width / 2
                y: modelData.y - width / 2
                width: modelData.size
                height: width
                rotation: modelData.turn
            }
        }
        Lettering {
            id: headline
            anchors.horizontalCenter: parent.horizontalCenter
            y: 20
            width: Math.min(implicitWidth, scene.width - 260, 800)
            text: Theme.buttonText(Tr.text("treasurequest.treasure"))
            size: Theme.size.hero
            arc: 0.1

            ScaleAnimator { target: headline; from: 0.4; to: 1; duration: 380; easing.type: Easing.OutBack; running: true }
        }
        SkinableImage {
            id: chest
            x: 640 - 210
            y: 238
            width: 420
            height: 400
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
                target: [Qt.point(244, 190), Qt.point(540, 126), Qt.point(836, 190)][index]
                turn: [-12, 0, 12][index]
                onArrived: sides.show(index + 1)
            }
        }
        Plate { // on the chest that holds it
            look: "jackpot"
            visible: scene.quest.mainPrize > 0
            x: 640 - width / 2
            y: 545
            width: Math.max(400, Math.min(whole.advanceWidth + 130, 760))
            height: 72

            SkinableImage { id: chips; x: Theme.space.card; y: 9; width: 54; height: 54; address: "icons/chips" }
            Amount {
                id: amount
                x: chips.x + chips.width + 6
                width: parent.width - x - Theme.space.inner
                height: parent.height
                text: sum.text
                font.pixelSize: 50
                horizontalAlignment: Text.AlignHCenter
                verticalAlignment: Text.AlignVCenter
            }
            TextMetrics { id: whole; font: amount.font; text: Format.toChipString(scene.quest.mainPrize) }
        }
        DefaultButton {
            x: 640 - width / 2
            y: 630
            height: 72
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
