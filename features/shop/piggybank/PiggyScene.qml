pragma ComponentBehavior: Bound

import QtQuick
import Casino.Boosters
import Casino.PiggyBank
import Casino.Ui

/// The pig's room. What it shows follows the phase: a stage is chosen and paid, the pig breaks, its chips are collected,
/// and a stamp may follow.
FeatureScene {
    id: scene

    readonly property piggyData pig: PiggyBank.pig
    property int phase: PiggyBank.phase
    readonly property bool choosing: phase === PiggyBank.Choosing
    readonly property string theme: PiggyBank.themeAt(address)
    readonly property real pigX: 566 - drawingShift
    readonly property bool isFree: pig.free || pig.hammers > 0
    property int chosen: pig.highest
    readonly property piggyStage stage: pig.at(Math.max(1, chosen))

    function choose(wanted: int) {
        if (wanted === chosen || wanted > pig.highest)
            return;
        chosen = wanted;
        Sounds.playOneShot("piggybank/audio/main_slide");
        Sounds.playOneShot("piggybank/audio/slide-" + wanted);
    }
    function crack() {
        if (choosing && chosen > 0)
            PiggyBank.crack(chosen);
    }

    title: Tr.text("piggybank.title")
    backdrop: "piggybank/room " + theme
    apart: true
    drawingShift: narrower * 0.594
    help: "piggybank/scenes/infolayer"
    until: choosing ? pig.saleEnd : new Date(NaN)
    onClosing: {
        phase = PiggyBank.phase; // it fades as it is, without another choice
        PiggyBank.endVisit();
    }
    Component.onCompleted: PiggyBank.beginVisit()
    world: [
        Pig {
            id: animal

            x: scene.pigX - width / 2
            y: 504 - height
            transformOrigin: Item.Bottom
            scale: 1 - scene.narrower / 1900
            stage: scene.phase === PiggyBank.Choosing ? Math.max(1, scene.chosen) : PiggyBank.crackedStage
            theme: scene.theme
            broken: scene.phase >= PiggyBank.Reward
            costs: scene.choosing
            onCracked: PiggyBank.showReward()
            onTapped: scene.phase === PiggyBank.Cracking ? skip() : scene.crack()
        },
        Column {
            x: 24
            y: 100
            visible: scene.choosing
            spacing: 14

            Plate {
                look: "pill"
                width: 132
                height: 44

                Headline {
                    anchors.centerIn: parent
                    width: Math.min(implicitWidth, 112)
                    text: Tr.text("piggybank.level", {level: scene.pig.level})
                }
            }
            SideButton {
                picture: "piggybank/stamps " + Math.min(scene.pig.stamps, 6)
                amount: scene.pig.stamps + "/6"
                text: Tr.text("piggybank.stamps")
                onClicked: ScenesManager.showPopupScene("piggybank/scenes/stamplayer")
            }
            SideButton {
                visible: Boosters.active
                picture: "icons/bolt"
                amount: PiggyBank.waitingSpins || PiggyBank.boosterSpins
                text: Tr.text(PiggyBank.waitingSpins > 0 ? "boosterinventoryv2.switch_on" : "piggybank.booster_spins")
                inviting: PiggyBank.waitingSpins > 0
                onClicked: PiggyBank.useBooster()
            }
            Plate {
                look: "pill"
                visible: scene.pig.hammers > 0
                width: 132
                height: 52

                SkinableImage { x: 12; y: 6; width: 40; height: 40; address: "piggybank/hammer" }
                Headline { x: 60; width: 62; anchors.verticalCenter: parent.verticalCenter; text: scene.pig.hammers + " x" }
            }
        },
        Panel {
            x: 916 - scene.narrower
            y: 160
            width: 340
            height: 372
            visible: scene.choosing

            Glow { x: 20; y: -70; width: 300; height: 250; color: Theme.color.glowValue; opacity: 0.65 }
            SkinableImage {
                anchors.horizontalCenter: parent.horizontalCenter
                y: -58
                width: 184
                height: 184
                address: scene.chosen > 0 ? "chips/5" : "chips/1"
            }
            Amount {
                x: 16
                y: 124
                width: parent.width - 2 * x
                text: scene.chosen > 0 ? scene.stage.rewardText : Tr.text("piggybank.percent", {percentAmount: scene.pig.share})
                font.pixelSize: 52
                horizontalAlignment: Text.AlignHCenter
            }
            Label {
                x: 16
                y: 184
                width: parent.width - 2 * x
                text: Tr.text(scene.chosen > 0 ? "piggybank.in_your_pig" : "piggybank.empty")
                color: Ink.soft
                horizontalAlignment: Text.AlignHCenter
            }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 218
                visible: scene.chosen > 0 && !(scene.stage.wasTier > 0 && !scene.isFree)
                spacing: 8

                SkinableImage { width: 42; height: 42; address: "piggybank/hammer" }
                Headline {
                    anchors.verticalCenter: parent.verticalCenter
                    width: Math.min(implicitWidth, 240)
                    text: Tr.text("piggybank.crack_now")
                    font.pixelSize: 28
                }
            }
            DefaultButton {
                x: 22
                y: 272
                width: parent.width - 2 * x
                height: 78
                visible: scene.chosen === 0
                kind: DefaultButton.Primary
                text: Tr.text("piggybank.play_now")
                onClicked: PiggyBank.playNow()
            }
            DefaultButton {
                x: 22
                y: 272
                width: parent.width - 2 * x
                height: 78
                visible: scene.chosen > 0 && scene.isFree
                kind: DefaultButton.Done
                costs: true
                text: Tr.text(scene.pig.free ? "piggybank.free" : "piggybank.use_hammer")
                follows: PiggyBank.paying
                onClicked: scene.crack()
            }
            DiscountBuyButton {
                x: 22
                y: 272
                width: parent.width - 2 * x
                height: 78
                visible: scene.chosen > 0 && !scene.isFree
                tier: scene.stage.tier
                wasTier: scene.stage.wasTier
                buysOnClick: false
                follows: PiggyBank.paying
                onClicked: scene.crack()
            }
        },
        Panel {
            x: 24
            y: 586
            width: parent.width - 2 * x
            height: 112
            visible: scene.choosing

            Headline {
                x: 24
                y: 26
                width: stages.x - x - 20
                text: Tr.text(scene.pig.highest > 0 ? "piggybank.choose" : "piggybank.fill")
            }
            Label {
                x: 24
                y: 58
                width: stages.x - x - 20
                text: scene.pig.highest === 4 ? Tr.text("piggybank.filled")
                    : Tr.text("piggybank.filling", {stage: Math.max(1, scene.pig.stage), percent: Math.floor(scene.pig.progress)})
                color: Ink.soft
                font.pixelSize: Theme.size.small
            }
            ProgressBar {
                id: stages
                x: 250 - scene.narrower * 0.075
                y: 26
                width: 900 - scene.narrower * 0.86
                height: 26
                kind: ProgressBar.Value
                progress: scene.pig.fill
            }
            Repeater {
                model: 4

                StageMark {
                    required property int index

                    x: stages.x + stages.width * 0.248 * (index + 1) - width / 2
                    stage: index + 1
                    contents: scene.pig.at(index + 1)
                    full: index < scene.pig.highest
                    chosen: scene.chosen === index + 1
                    multiplier: scene.pig.multiplier
                    onTapped: scene.choose(index + 1)
                }
            }
        },
        Item {
            x: scene.pigX - width / 2
            y: 520
            width: 700 - scene.narrower * 0.3
            height: 190
            visible: scene.phase === PiggyBank.Reward
            onVisibleChanged: {
                if (visible) {
                    Sounds.playOneShot("piggybank/audio/reward_bling");
                    Sounds.playOneShot("piggybank/audio/win_chip_rain");
                }
            }

            Lettering {
                anchors.horizontalCenter: parent.horizontalCenter
                width: Math.min(implicitWidth, parent.width)
                text: scene.pig.at(PiggyBank.crackedStage).rewardText
                size: 92
                arc: 0.06
            }
            DefaultButton {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 108
                width: Math.max(320, implicitWidth)
                height: 76
                hero: true
                text: Tr.text("piggybank.collect")
                follows: PiggyBank.collecting
                onClicked: PiggyBank.collect()
            }
        },
        NewStamp {
            x: scene.pigX - width / 2
            y: 150
            visible: running
            running: scene.phase === PiggyBank.Stamp
            onFinished: scene.finishVisit()
        }
    ]

    Connections {
        target: PiggyBank

        function onPhaseChanged() {
            if (PiggyBank.phase === PiggyBank.Cracking)
                animal.crack();
            else if (PiggyBank.phase === PiggyBank.Done)
                scene.finishVisit();
        }
    }
    LoadingView { anchors.fill: parent; loading: PiggyBank.loading; rows: false; overArt: true }
}
