import QtQuick
import Casino.Ui

/// The pig on its pedestal. It grows fatter with each stage and breathes; the hammer breaks it in two.
Item {
    id: pig

    property int stage: 1
    property string theme
    property bool broken: false
    property alias costs: skin.costs
    /// Its hat ends below the skin's bar.
    readonly property real fatness: (0.7 + 0.1 * Math.max(1, stage)) * (Theme.measure.worldBar ? 0.86 : 1)

    signal cracked
    signal tapped

    /// Winds up, hits, and lets the halves fall apart.
    function crack() {
        breaking.start();
    }
    function skip() {
        if (breaking.running)
            breaking.complete();
    }

    width: 500
    height: 440

    Item {
        id: body

        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
        width: 500
        height: 440
        transformOrigin: Item.Bottom
        scale: pig.fatness

        Behavior on scale { NumberAnimation { duration: 500; easing.type: Easing.OutBack } }
        SequentialAnimation on rotation {
            id: wobble

            running: false
            NumberAnimation { from: 0; to: -3; duration: 90 }
            NumberAnimation { to: 3; duration: 120 }
            NumberAnimation { to: 0; duration: 90 }
        }
        Item {
            id: whole

            anchors.fill: parent
            transformOrigin: Item.Bottom
            visible: !pig.broken

            SequentialAnimation on scale {
                loops: Animation.Infinite
                running: whole.visible

                NumberAnimation { from: 1; to: 1.018; duration: 1500; easing.type: Easing.InOutSine }
                NumberAnimation { to: 1; duration: 1500; easing.type: Easing.InOutSine }
            }
            SkinableImage { address: "piggybank/pig" }
            SkinableImage { id: cracks; address: "piggybank/cracks"; opacity: 0 }
        }
        SkinableImage {
            id: left
            visible: pig.broken
            address: "piggybank/pig left"
            transformOrigin: Item.BottomLeft
            rotation: -24
            x: -36
            y: 44
        }
        SkinableImage {
            id: right
            visible: pig.broken
            address: "piggybank/pig right"
            transformOrigin: Item.BottomRight
            rotation: 24
            x: 36
            y: 44
        }
        SkinableImage {
            visible: !pig.broken
            x: 140
            y: -12
            width: 122
            height: 122
            rotation: -12
            address: "piggybank/hat " + pig.theme
        }
    }
    SkinableImage {
        id: hammer

        x: 330
        y: -60
        width: 210
        height: 210
        transformOrigin: Item.BottomRight
        opacity: 0
        address: "piggybank/hammer"
    }
    ParticleFlight {
        id: rain

        parent: pig
        x: -200
        y: -200
        width: 900
        height: 700
        mode: ParticleFlight.Fountain
        points: [Qt.point(450, 480)]
        reach: Qt.size(900, 460)
        pictures: ["icons/chips"]
        size: 54
        spawnCount: 50
        interval: 20
        shortest: 1100
        longest: 1700
    }
    TapPlate {
        id: skin

        anchors.fill: parent
        solid: true
        onTapped: pig.tapped()

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("piggybank.pig")
        Accessible.onPressAction: skin.click()
    }
    SequentialAnimation {
        id: breaking

        ScriptAction { script: Sounds.playOneShot("piggybank/audio/hammer_rotate") }
        ParallelAnimation {
            NumberAnimation { target: hammer; property: "opacity"; to: 1; duration: 200 }
            NumberAnimation { target: hammer; property: "rotation"; from: 0; to: 50; duration: 700; easing.type: Easing.OutQuad }
        }
        NumberAnimation { target: hammer; property: "rotation"; to: -46; duration: 130; easing.type: Easing.InQuad }
        ScriptAction { script: Sounds.playOneShot("piggybank/audio/hammer-hit") }
        ParallelAnimation {
            NumberAnimation { target: cracks; property: "opacity"; to: 1; duration: 120 }
            SequentialAnimation {
                loops: 3
                NumberAnimation { target: whole; property: "x"; to: -6; duration: 50 }
                NumberAnimation { target: whole; property: "x"; to: 6; duration: 50 }
            }
        }
        ScriptAction { script: Sounds.playOneShot("piggybank/audio/piggy-crack") }
        PauseAnimation { duration: 350 }
        ScriptAction {
            script: {
                Sounds.playOneShot("piggybank/audio/breaking-piggy");
                pig.broken = true;
                hammer.opacity = 0;
                cracks.opacity = 0;
                rain.play();
            }
        }
        ParallelAnimation {
            NumberAnimation { target: left; property: "rotation"; from: 0; to: -24; duration: 500; easing.type: Easing.OutBounce }
            NumberAnimation { target: right; property: "rotation"; from: 0; to: 24; duration: 500; easing.type: Easing.OutBounce }
            NumberAnimation { target: left; property: "x"; from: 0; to: -36; duration: 500; easing.type: Easing.OutQuad }
            NumberAnimation { target: right; property: "x"; from: 0; to: 36; duration: 500; easing.type: Easing.OutQuad }
        }
        ScriptAction { script: pig.cracked() }
    }
    SequentialAnimation {
        running: true

        ScriptAction { script: Sounds.playOneShot("piggybank/audio/pig") }
        PauseAnimation { duration: 400 }
        ScriptAction { script: Sounds.playOneShot("piggybank/audio/coin1") }
        PauseAnimation { duration: 400 }
        ScriptAction { script: Sounds.playOneShot("piggybank/audio/coin2") }
        PauseAnimation { duration: 400 }
        ScriptAction { script: Sounds.playOneShot("piggybank/audio/coin3") }
    }
}
