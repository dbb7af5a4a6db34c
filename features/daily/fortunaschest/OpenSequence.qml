pragma ComponentBehavior: Bound

import QtQuick
import Casino.DailyCommon
import Casino.FortunasChest
import Casino.Ui

/// The opening: dusk falls, the lid opens, Fortuna rises out of the light, and the rewards come. In the coordinates of
/// the temple, 1280 x 720.
Item {
    id: sequence

    property string art
    property Jukebox jukebox
    property var rewards: []
    property bool running: false

    signal collected

    function play(held: var, skin: string) {
        rewards = [];
        heap.visible = false;
        art = skin;
        running = true;
        steps.held = held;
        steps.restart();
    }
    function shut() {
        jukebox.fadeOut("Music", 3);
        closedChest.opacity = 1;
        openChest.opacity = 0;
        glowInside.opacity = 0;
        beams.opacity = 0;
        fortuna.opacity = 0;
    }
    function showRewards() {
        rewards = steps.held;
        heap.visible = true;
    }
    function reset() {
        steps.stop();
        running = false;
        button.visible = false;
    }

    width: 1280
    height: 720
    visible: running

    Rectangle {
        id: fadeToBlack
        x: -400
        y: -300
        width: 2080
        height: 1020
        color: AssetManager.color("fortunachest/palette/night")
        opacity: 0
    }
    Rays {
        id: beams
        x: -190
        y: -110
        width: 960
        height: 960
        opacity: 0
        visible: opacity > 0
    }
    SkinableImage {
        id: glowInside
        x: 10
        y: 90
        width: 560
        height: 490
        address: sequence.art ? sequence.art + "/ft_chest_glow" : ""
        opacity: 0
    }
    Item {
        id: fortuna

        /// Between the chest and the skin's bar there is less room.
        readonly property bool low: Theme.measure.worldBar

        x: 140
        width: 300
        height: 300
        opacity: 0
        scale: 0.4

        SkinableImage {
            id: left
            x: -56
            y: 20
            width: 200
            height: 260
            address: sequence.art ? sequence.art + "/ft_fortuna_wing" : ""
            transformOrigin: Item.Right
        }
        SkinableImage {
            x: 156
            y: 20
            width: 200
            height: 260
            address: left.address
            mirror: true
            transformOrigin: Item.Left
            rotation: -left.rotation
        }
        SkinableImage { width: 300; height: 300; address: sequence.art ? sequence.art + "/ft_fortuna_body" : "" }
        SequentialAnimation {
            running: fortuna.opacity > 0
            loops: Animation.Infinite

            RotationAnimator { target: left; from: 0; to: 9; duration: 700; easing.type: Easing.InOutSine }
            RotationAnimator { target: left; from: 9; to: 0; duration: 700; easing.type: Easing.InOutSine }
        }
    }
    SkinableImage {
        id: closedChest
        x: 140
        y: 270
        transformOrigin: Item.Bottom
        address: sequence.art ? sequence.art + "/ft_challenge_chest" : ""
    }
    SkinableImage {
        id: openChest
        x: 140
        y: 210
        width: 300
        height: 327
        transformOrigin: Item.Bottom
        address: sequence.art ? sequence.art + "/chest_open_sequence/chestopen_sprite" : ""
        opacity: 0
    }
    ParticleFlight {
        id: particles
        width: 1280
        height: 720
        mode: ParticleFlight.Fountain
        pictures: ["icons/chips", "icons/star"]
        points: [Qt.point(290, 400)]
        reach: Qt.size(620, 360)
        size: 44
        spawnCount: 24
        interval: 40
    }
    Glow { x: 530; y: 90; width: 800; height: 560; color: Theme.color.glowValue; opacity: 0.45 * header.opacity }
    Lettering {
        id: header
        look: "gold"
        x: 930 - width / 2
        y: 128
        width: Math.min(implicitWidth, 640)
        opacity: heap.visible ? 1 : 0
        text: Theme.buttonText(Tr.text("fortuna.rewards"))
        size: 64
        arc: 0.1

        Behavior on opacity { NumberAnimation { duration: 300 } }
    }
    Item {
        x: 930
        y: 398
        scale: Math.min(1.14, 640 / heap.width, 348 / heap.height) // between headline and button

        Column {
            id: heap

            readonly property var shown: RewardHelper.of(sequence.rewards)
            readonly property int rows: shown.length > 8 ? 3 : shown.length > 3 ? 2 : 1
            readonly property int columns: Math.max(1, Math.ceil(shown.length / rows))

            x: -width / 2
            y: -height / 2
            width: columns * 172 + (columns - 1) * spacing
            spacing: 16
            visible: false

            Repeater {
                id: lines
                model: heap.shown.length > 0 ? heap.rows : 0

                HeapRow {
                    required property int index

                    anchors.horizontalCenter: parent?.horizontalCenter
                    spacing: heap.spacing
                    prizes: heap.shown.slice(index * heap.columns, (index + 1) * heap.columns)
                }
            }
        }
    }
    // The answer that names them was lost.
    Headline {
        visible: heap.visible && heap.shown.length === 0
        x: 630
        y: 360
        width: 600
        text: Tr.text("fortuna.rewards_booked")
        color: AssetManager.color("fortunachest/palette/light")
        font.pixelSize: Theme.size.popup
        horizontalAlignment: Text.AlignHCenter
    }
    DefaultButton {
        id: button
        visible: false
        x: 930 - width / 2
        y: 600
        width: Math.max(340, implicitWidth)
        hero: true
        text: Tr.text("fortuna.collect")
        onClicked: {
            for (let row = 0; row < lines.count; ++row)
                (lines.itemAt(row) as HeapRow).sendHome();
            sequence.collected();
        }
    }

    SequentialAnimation {
        id: steps

        property var held: []

        ScriptAction { script: sequence.shut() }
        NumberAnimation { target: fadeToBlack; property: "opacity"; from: 0; to: 0.8; duration: 1200 }
        ScriptAction { script: sequence.jukebox.playTrack("Open") }
        SequentialAnimation {
            loops: 3

            NumberAnimation { target: closedChest; property: "rotation"; from: 0; to: 2.5; duration: 60 }
            NumberAnimation { target: closedChest; property: "rotation"; from: 2.5; to: -2.5; duration: 110 }
            NumberAnimation { target: closedChest; property: "rotation"; from: -2.5; to: 0; duration: 60 }
        }
        ScriptAction {
            script: {
                sequence.jukebox.playTrack("Reward");
                particles.play();
            }
        }
        ParallelAnimation {
            NumberAnimation { target: closedChest; property: "opacity"; from: 1; to: 0; duration: 140 }
            NumberAnimation { target: openChest; property: "opacity"; from: 0; to: 1; duration: 140 }
            NumberAnimation { target: openChest; property: "scale"; from: 0.86; to: 1; duration: 420; easing.type: Easing.OutBack }
            NumberAnimation { target: glowInside; property: "opacity"; from: 0; to: 1; duration: 500 }
            NumberAnimation { target: beams; property: "opacity"; from: 0; to: 0.8; duration: 700 }
            SequentialAnimation {
                PauseAnimation { duration: 350 }
                ParallelAnimation {
                    NumberAnimation { target: fortuna; property: "opacity"; from: 0; to: 1; duration: 350 }
                    NumberAnimation {
                        target: fortuna
                        property: "scale"
                        from: 0.4
                        to: fortuna.low ? 0.72 : 1
                        duration: 900
                        easing.type: Easing.OutBack
                    }
                    NumberAnimation {
                        target: fortuna
                        property: "y"
                        from: 200
                        to: fortuna.low ? 44 : 6
                        duration: 900
                        easing.type: Easing.OutCubic
                    }
                }
            }
        }
        ScriptAction { script: sequence.showRewards() }
        ParallelAnimation {
            ScaleAnimator { target: heap; from: 0.5; to: 1; duration: 420; easing.type: Easing.OutBack }
            OpacityAnimator { target: heap; from: 0; to: 1; duration: 200 }
        }
        PropertyAction { target: button; property: "visible"; value: true }
    }
}
