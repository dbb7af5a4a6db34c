pragma ComponentBehavior: Bound

import QtQuick
import Casino.DailyCommon
import Casino.LoginBonus
import Casino.Ui

/// The chain of seven days, and beside it a page that explains it.
FeatureScene {
    id: scene

    property bool showsInfo: false
    /// The card whose rewards are flying.
    property BonusDayItem paying: null
    property var chips: []
    property var extras: []

    function goBack() {
        showsInfo = false;
        DailyLoginBonus.leave();
    }

    title: Tr.text("dailyLoginBonus.title")
    backdrop: "daily/dawn"
    onEnteredChanged: if (entered) DailyLoginBonus.layerOpened()
    header: GiftWallet { id: wallet; anchors.centerIn: parent; pinned: DailyLoginBonus.dayMissed }
    tools: IconButton {
        glyph: scene.showsInfo ? "back" : "help"
        name: Tr.text(scene.showsInfo ? "dailyLoginBonus.back" : "div.help")
        onClicked: scene.showsInfo = !scene.showsInfo
    }
    world: Item {
        id: pages

        property real slide: scene.showsInfo ? 1 : 0

        anchors.fill: parent

        Behavior on slide { NumberAnimation { duration: 400; easing.type: Easing.InOutCubic } }
        Item {
            x: -700 * pages.slide
            width: parent.width
            height: parent.height
            opacity: 1 - pages.slide
            visible: opacity > 0

            NumberAnimation on scale { from: 0.8; to: 1; duration: 500; easing.type: Easing.OutBack }
            SkyNote {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 88
                text: Tr.text(DailyLoginBonus.subtitleKey, {amount: DailyLoginBonus.unlockCosts})
            }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 210
                spacing: 10

                Repeater {
                    id: cards
                    model: RecordModel { records: DailyLoginBonus.days }

                    BonusDayItem { }
                }
            }
            DefaultButton {
                visible: DailyLoginBonus.hasCollectableReward
                anchors.horizontalCenter: parent.horizontalCenter
                y: 596
                width: 340
                hero: true
                text: Tr.text("dailyLoginBonus.collect")
                follows: DailyLoginBonus.deciding
                onClicked: DailyLoginBonus.collect()
            }
        }
        Row {
            x: (parent.width - width) / 2 + 700 * (1 - pages.slide)
            y: 190
            spacing: Theme.space.card
            opacity: pages.slide
            visible: opacity > 0

            Repeater {
                model: [["daily/pile 4", "dailyLoginBonus.info_come"], ["dailyloginbonus/sprites/reward_day7", "dailyLoginBonus.info_chest"],
                        ["dailyloginbonus/hourglass", "dailyLoginBonus.info_missed"]]

                Panel {
                    id: step

                    required property var modelData

                    width: 320
                    height: 380

                    SkinableImage { x: 20; y: 20; address: "stages/rose card" }
                    SkinableImage { x: 70; y: 40; width: 180; height: 180; address: step.modelData[0] }
                    Paragraph {
                        x: 20
                        y: 256
                        width: 280
                        text: Tr.text(step.modelData[1])
                        color: Ink.main
                        font.pixelSize: Theme.size.tile
                        horizontalAlignment: Text.AlignHCenter
                    }
                }
            }
        }
    }

    Connections {
        target: DailyLoginBonus

        function onCollected(day: bonusDay) {
            scene.paying = cards.itemAt(day.place - 1) as BonusDayItem;
            scene.chips = RewardHelper.of(day.reward());
            scene.extras = RewardHelper.of(day.extras);
            if (scene.paying)
                scene.paying.paidExtras = scene.extras;
            payOut.start();
        }
    }
    SkinableAudioInjector { id: gift; address: "daily/gift"; feature: DailyLoginBonus.name }
    Timer {
        property int step: 0

        interval: 220
        running: true
        repeat: true
        onTriggered: (cards.itemAt(step++ % 24) as BonusDayItem)?.playGlowFx()
    }
    SequentialAnimation {
        id: payOut
        PauseAnimation { duration: 180 }
        ScriptAction {
            script: {
                gift.play();
                wallet.receive(scene.chips, scene.paying);
            }
        }
        PauseAnimation { duration: 1500 }
        ScriptAction { script: scene.extras.length > 0 ? payExtras.start() : scene.finishVisit() }
    }
    SequentialAnimation {
        id: payExtras
        PropertyAction { target: scene.paying; property: "turned"; value: true }
        PauseAnimation { duration: 400 }
        ScriptAction { script: wallet.receive(scene.extras, scene.paying) }
        PauseAnimation { duration: 1700 }
        ScriptAction { script: scene.finishVisit() }
    }
}
