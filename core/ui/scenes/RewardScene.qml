pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// A win to collect: rays, the headline, the prizes side by side, and one great button. The back key collects, too. Where
/// that fails or takes long, the player may go: the prize stays with the backend, and is offered again.
Scene {
    id: scene

    /// The prizes, the best one in the middle: PrizeCard or whatever else stands in a row.
    default property alias prizes: prizes.data
    property string title
    /// What it is for.
    property string text
    property string picture: "icons/trophy"
    property string action
    /// False where nothing was won: then nothing flies about.
    property bool festive: true
    /// While what was won is being fetched.
    property bool busy: false
    /// The action that collects: the button follows it, and the scene closes after it.
    property alias follows: button.follows
    /// For who lets it come later.
    property alias button: button

    /// The reward has been collected: another tap would ask for it again.
    property bool taken: false
    /// The player needn't wait for it any longer.
    property bool canLeave: false

    signal collected

    undisturbed: true

    function leave() {
        closeScene();
    }
    function goBack() {
        if (canLeave)
            leave();
        else
            button.click();
    }

    Keys.onEscapePressed: goBack()
    Keys.onBackPressed: goBack()

    readonly property var thrown: [
        { art: "icons/chips", x: -0.43, y: 0.31, size: 74, turn: -24 }, { art: "icons/chips", x: -0.28, y: 0.17, size: 52, turn: 18 },
        { art: "icons/gem", x: -0.33, y: 0.5, size: 66, turn: -18 }, { art: "icons/chips", x: -0.42, y: 0.63, size: 58, turn: 30 },
        { art: "icons/chips", x: -0.29, y: 0.81, size: 66, turn: -14 }, { art: "icons/chips", x: 0.27, y: 0.14, size: 50, turn: -16 },
        { art: "icons/chips", x: 0.36, y: 0.33, size: 78, turn: 20 }, { art: "icons/gem", x: 0.34, y: 0.5, size: 58, turn: 16 },
        { art: "icons/chips", x: 0.42, y: 0.62, size: 60, turn: -28 }, { art: "icons/chips", x: 0.3, y: 0.84, size: 68, turn: 16 }
    ]

    exitAnimation: OpacityAnimator { target: scene; to: 0; duration: Theme.motion.popupOut }

    Connections {
        target: scene.follows
        function onSucceeded() {
            scene.taken = true;
            later.start();
        }
        function onFailed() { scene.canLeave = true; }
    }
    // What was won has to leave first.
    Timer { id: later; interval: 400; onTriggered: scene.closeScene() }
    Timer { running: scene.busy || (scene.follows?.busy ?? false); interval: 4000; onTriggered: scene.canLeave = true }
    Cover { light: 0.9 }
    Rays {
        visible: scene.festive
        anchors.horizontalCenter: parent.horizontalCenter
        y: -520
        width: 1500
        height: 1500
    }
    Glow {
        anchors.horizontalCenter: parent.horizontalCenter
        y: -20
        width: 820
        height: 480
        color: Theme.color.glowValue
        opacity: 0.8
    }
    Item {
        id: sky
        visible: scene.festive
        anchors.fill: parent

        Confetti { anchors.fill: parent }
        Repeater {
            model: scene.thrown

            SkinableImage {
                required property var modelData
                address: modelData.art
                x: scene.width * (0.5 + modelData.x) - width / 2
                y: scene.height * modelData.y - height / 2
                width: modelData.size
                height: modelData.size
                rotation: modelData.turn
            }
        }
    }
    SkinableImage {
        id: top
        address: scene.picture
        anchors.horizontalCenter: parent.horizontalCenter
        y: 12
        width: 170
        height: 170
    }
    Lettering {
        id: headline
        anchors.horizontalCenter: parent.horizontalCenter
        y: 164
        width: Math.min(implicitWidth, scene.width * 0.62)
        text: Theme.buttonText(scene.title)
        size: Theme.size.hero
        arc: 0.1
    }
    Plate {
        look: "pill plain"
        visible: scene.text !== ""
        anchors.horizontalCenter: parent.horizontalCenter
        y: 294
        width: reason.width + 44
        height: 36

        Label {
            id: reason
            anchors.centerIn: parent
            text: scene.text
        }
    }
    PrizeRow {
        id: prizes
        y: 352
        spacing: 20
    }
    DefaultButton {
        id: button
        anchors.horizontalCenter: parent.horizontalCenter
        y: 588
        width: Math.max(340, implicitWidth)
        hero: true
        disabled: scene.busy
        interactable: !scene.taken
        text: scene.action
        onClicked: scene.collected()
    }
    CloseButton {
        visible: scene.canLeave && !scene.taken
        x: scene.width - width - Theme.space.edge - Stage.notch
        y: 12
        z: 1
        onClicked: scene.leave()
    }

    ParallelAnimation {
        running: true

        NumberAnimation { target: sky; property: "scale"; from: 0.5; to: 1; duration: 700; easing.type: Easing.OutCubic }
        NumberAnimation { target: headline; property: "scale"; from: 0.4; to: 1; duration: 380; easing.type: Easing.OutBack }
        NumberAnimation { target: top; property: "scale"; from: 0.4; to: 1; duration: 460; easing.type: Easing.OutBack }
        NumberAnimation { target: prizes; property: "scale"; from: 0.7; to: 1; duration: 420; easing.type: Easing.OutBack }
        NumberAnimation { target: button; property: "scale"; from: 0.7; to: 1; duration: 500; easing.type: Easing.OutBack }
    }
}
