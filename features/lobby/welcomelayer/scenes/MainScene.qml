pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui
import Casino.WelcomeLayer

/// A sunrise with the gifts, and three pages on what there is to find here.
FeatureScene {
    id: scene

    readonly property int pages: 4
    property int page: 1
    readonly property bool atGifts: page === 1
    /// What isn't in this casino gives its page to what is in every one.
    readonly property bool isThere: atGifts || WelcomeLayer.isThere(page)
    readonly property string ending: isThere ? "" : "_else"
    /// In one row they would be too small to be read.
    readonly property bool inRows: WelcomeLayer.rewards.length > 4
    readonly property bool isAhead: UserData.level > 1

    function nextPage() {
        if (page === pages) {
            closeScene();
            return;
        }
        ++page;
        entry.restart();
    }

    backdrop: "welcomelayer/sunrise"
    apart: true
    onClosing: WelcomeLayer.confirmSeen()
    LoadGate.onOpened: {
        entry.start();
        fanfare.play();
    }
    world: [
        Rays {
            color: Theme.color.glowValue
            anchors.horizontalCenter: parent.horizontalCenter
            y: -220
            width: 1200
            height: 1200
            opacity: scene.atGifts ? 1 : 0.5
        },
        Item {
            id: stage
            width: parent.width
            height: 720

            Confetti { anchors.fill: parent; visible: scene.atGifts }
            SkinableImage {
                visible: scene.atGifts
                address: "welcomelayer/bison"
                x: 30 - scene.narrower * 0.08
                y: 250
                scale: 1 - scene.narrower / 1100
                transformOrigin: Item.BottomLeft
            }
            SkinableImage {
                visible: scene.atGifts
                address: "welcomelayer/machine"
                x: 910 - scene.narrower
                y: 250
                scale: 1 - scene.narrower / 1100
                transformOrigin: Item.BottomRight
            }
            SkinableImage {
                visible: scene.atGifts && WelcomeLayer.rewards.length === 0
                anchors.horizontalCenter: parent.horizontalCenter
                y: 270
                width: 280
                height: 280
                address: "icons/crown"
            }
            Row {
                visible: scene.atGifts
                anchors.horizontalCenter: parent.horizontalCenter
                y: 310
                height: 196
                spacing: 20
                scale: Math.min(1.2, (540 - scene.narrower * 0.25) / Math.max(1, width))

                RewardSpawner { rewards: scene.inRows ? [] : WelcomeLayer.rewards; best: 0; longAmount: true }
            }
            RewardGrid {
                visible: scene.atGifts
                anchors.horizontalCenter: parent.horizontalCenter
                y: 254
                width: 580 - scene.narrower * 0.25
                height: 260
                most: 4
                rewards: scene.inRows ? RewardHelper.of(WelcomeLayer.rewards) : []
            }
            SkinableImage {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 150
                width: 640
                height: 360
                address: scene.atGifts || !scene.isThere ? "" : "welcomelayer/page " + scene.page
            }
            SkinableImage {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 180
                width: 300
                height: 300
                address: scene.isThere ? "" : ["icons/free spins", "icons/star", "icons/heart"][scene.page - 2]
            }
        },
        Lettering {
            anchors.horizontalCenter: parent.horizontalCenter
            y: scene.atGifts ? 70 : 50
            width: Math.min(implicitWidth, 960 - scene.narrower * 0.3)
            look: "gold"
            size: scene.atGifts ? 92 : 72
            arc: 0.1
            text: Theme.buttonText(
                scene.atGifts ? Tr.text("merolin_welcome.header", {FeatureLogo: "Merolin"})
                    : Tr.text("merolin_welcome.header" + scene.page + scene.ending)
            )
        },
        Plate {
            look: "pill plain"
            anchors.horizontalCenter: parent.horizontalCenter
            y: scene.atGifts ? 190 : 520
            width: line.width + 56
            height: 48

            Label {
                id: line
                anchors.centerIn: parent
                font.pixelSize: Theme.size.section
                text: !scene.atGifts ? Tr.text("merolin_welcome.desc" + scene.page + scene.ending)
                    : WelcomeLayer.rewards.length === 0 ? Tr.text("merolin_welcome.header1_empty")
                    : Tr.text(scene.isAhead ? "merolin_welcome.header1_ahead" : "merolin_welcome.header1", {level: UserData.level})
            }
        },
        DefaultButton {
            id: button
            anchors.horizontalCenter: parent.horizontalCenter
            y: 600
            width: Math.max(340, implicitWidth)
            hero: true
            enabled: !entry.running // the second tap of a quick finger isn't meant for the next page
            text: Tr.text(
                scene.atGifts && WelcomeLayer.rewards.length > 0 ? "merolin_welcome.collect"
                    : scene.page === scene.pages ? "merolin_welcome.ok"
                    : "merolin_welcome.got_it"
            )
            onClicked: scene.nextPage()
        },
        Plate {
            look: "pill plain"
            anchors { left: button.right; leftMargin: Theme.space.edge; verticalCenter: button.verticalCenter }
            width: 88
            height: 40

            Headline { anchors.centerIn: parent; text: scene.page + " / " + scene.pages }
        }
    ]

    SkinableAudioInjector { id: fanfare; address: "sounds/sfx/win" }
    ParallelAnimation {
        id: entry
        NumberAnimation { target: stage; property: "scale"; from: 0.7; to: 1; duration: 460; easing.type: Easing.OutBack }
        NumberAnimation { target: stage; property: "opacity"; from: 0; to: 1; duration: Theme.motion.screen }
    }
}
