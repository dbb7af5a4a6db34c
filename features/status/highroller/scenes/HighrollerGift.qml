pragma ComponentBehavior: Bound

import QtQuick
import Casino.Highroller
import Casino.Ui

/// The lounge's gift comes near and opens by itself: the lid flies off, the reward rises in the light, and how much it
/// is becomes the headline.
Scene {
    id: scene

    readonly property var reward: parameter.reward ? RewardHelper.of([parameter.reward])[0] : undefined
    /// Reading the language makes its texts follow it.
    readonly property var told: reward && LocalizationManager.locale ? RewardHelper.retold(reward) : undefined
    readonly property bool counted: told !== undefined && told.amountText !== ""
    readonly property bool chips: reward?.image === "rewards/chips"
    property bool opened: false
    property bool revealed: false

    function leave() {
        if (!revealed)
            return;
        RewardFlights.send([reward], prize);
        closeScene();
    }

    Keys.onEscapePressed: leave()
    Keys.onBackPressed: leave()
    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }
    Component.onCompleted: {
        if (reward)
            return;
        Highroller.reportMissingReward();
        closeScene();
    }

    Cover { light: 0.4 }
    Glow { anchors.centerIn: parent; width: 1700; height: 1100; color: "#8A1F7A"; opacity: 0.6 }
    Rays {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 400 - 70 * stage.open - height / 2
        width: 1600
        height: 1600
        color: Theme.color.glowValue
        opacity: 0.5 + 0.45 * stage.open
    }
    Glow {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 400 - 100 * stage.open - height / 2
        width: 820
        height: 620
        scale: 1 + 0.22 * stage.open
        color: Theme.color.glowValue
        opacity: 0.6 + 0.35 * stage.open
    }
    Item {
        id: thrown
        anchors.fill: parent
        opacity: stage.open

        Confetti { anchors.fill: parent }
        Repeater {
            model: scene.chips ? [[-450, 207, 78, -24], [-355, 341, 46, 22], [-515, 401, 58, 30], [500, 451, 62, -20], [380, 489, 38, 26]]
                : []

            SkinableImage {
                required property var modelData
                address: "icons/chips"
                x: scene.width / 2 + modelData[0] * Math.min(1, scene.width / 1180) - width / 2
                y: modelData[1] - height / 2
                width: modelData[2]
                height: width
                rotation: modelData[3]
            }
        }
    }
    Item {
        id: stage

        /// How far it is open, from 0 to 1.
        property real open: 0
        property real near: 0.2

        anchors.horizontalCenter: parent.horizontalCenter
        width: 760
        height: 660
        scale: near * (1.12 - 0.12 * stage.open)
        transformOrigin: Item.Bottom

        SkinableImage { y: 556 - 26 * stage.open; address: "highroller/pedestal" }
        Item {
            id: box
            x: 140
            y: 396 - 24 * stage.open
            width: 480
            height: 230

            SkinableImage { y: -88; visible: scene.opened; address: "highroller/box inside" }
            Glow {
                anchors.horizontalCenter: parent.horizontalCenter
                y: -242
                width: 600
                height: 420
                color: "#FFF0B4"
                opacity: 0.9 * stage.open
            }
            // The heap is seen from the rim upwards.
            Item {
                anchors.horizontalCenter: parent.horizontalCenter
                y: -372
                width: 700
                height: 400
                clip: stage.open < 1

                Item {
                    id: prize

                    property real risen: 0

                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 400 - risen * (scene.chips ? 290 : 250)
                    width: scene.chips ? 370 : 220
                    height: width
                    visible: scene.opened

                    SkinableImage { anchors.fill: parent; address: scene.chips ? "chips/5" : "" }
                    RewardPicture { visible: !scene.chips; anchors.fill: parent; roomy: true; counted: true; reward: scene.reward }
                }
            }
            SkinableImage { y: -126; opacity: stage.open; address: scene.chips ? "highroller/box chips" : "" }
            SkinableImage { address: "highroller/box" }
        }
        SkinableImage {
            id: lid

            property real flown: 0
            readonly property real small: Math.min(0.74, (scene.width / 2 - 190) / 480)

            x: box.x + flown * Math.min(450, scene.width / 2 - 240 * small - 12)
            y: 252 - 102 * flown - 120 * Math.sin(Math.PI * flown)
            scale: 1 - (1 - small) * flown
            rotation: 24 * flown
            address: "highroller/lid"
        }
    }
    Lettering {
        id: headline
        anchors.horizontalCenter: parent.horizontalCenter
        y: 76 - height / 2
        width: Math.min(implicitWidth, scene.width - 80)
        size: scene.opened ? Theme.size.hero : 92
        arc: 0.1
        text: !scene.opened ? Theme.buttonText(Tr.text("highroller.title"))
            : scene.counted
            ? (Markup.plain(scene.told.amountText) === scene.told.amountText ? scene.told.amountText : scene.told.amountPlain)
            : (scene.told?.name ?? "")
    }
    Plate {
        visible: name.text !== ""
        look: "pill plain"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 138
        width: name.width + 44
        height: 38

        Label {
            id: name
            anchors.centerIn: parent
            text: !scene.opened ? Tr.text("highroller.gift") : scene.counted ? scene.told.countedName : ""
            font.pixelSize: Theme.size.tile
        }
    }
    DefaultButton {
        id: button
        anchors.horizontalCenter: parent.horizontalCenter
        y: 612
        width: Math.max(340, implicitWidth)
        hero: true
        hidden: !scene.revealed
        text: Tr.text("highroller.gift_thanks")
        onClicked: scene.leave()
    }
    SequentialAnimation {
        running: scene.reward !== undefined
        onFinished: scene.revealed = true

        NumberAnimation { target: stage; property: "near"; to: 1; duration: 520; easing.type: Easing.OutBack }
        PauseAnimation { duration: 500 }
        ScriptAction {
            script: {
                scene.opened = true;
                open.play();
            }
        }
        ParallelAnimation {
            NumberAnimation { target: headline; property: "scale"; from: 0.4; to: 1; duration: 460; easing.type: Easing.OutBack }
            NumberAnimation { target: lid; property: "flown"; to: 1; duration: 620; easing.type: Easing.OutQuad }
            NumberAnimation { target: stage; property: "open"; to: 1; duration: 620; easing.type: Easing.OutCubic }
            NumberAnimation { target: prize; property: "risen"; to: 1; duration: 760; easing.type: Easing.OutBack }
        }
    }
    SkinableAudioInjector { id: open; address: "highroller/open"; feature: "highroller" }
}
