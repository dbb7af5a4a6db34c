import QtQuick
import Casino.Ui

/// The mascot. Its moods are hops, tilts and waves.
Item {
    id: zumbel

    property string mood
    readonly property var moods: ({
        clap_small: {hop: 8, tilt: 0, wave: 30, beat: 160},
        hello_big: {hop: 10, tilt: 6, wave: 40, beat: 300},
        idle_big: {hop: 6, tilt: 2, wave: 0, beat: 1100},
        idle_small: {hop: 3, tilt: 1, wave: 0, beat: 1100},
        look_small: {hop: 0, tilt: 10, wave: 0, beat: 800},
        show_mid_small: {hop: 6, tilt: 8, wave: 12, beat: 420},
        show_up_small: {hop: 20, tilt: 4, wave: 12, beat: 380},
        tell_small: {hop: 4, tilt: 3, wave: 16, beat: 240},
        yay_small: {hop: 36, tilt: 8, wave: 36, beat: 260}
    })
    readonly property var moves: moods[mood] ?? {hop: 0, tilt: 0, wave: 0, beat: 1000}
    property real swing

    width: 220
    height: 220

    SequentialAnimation on swing {
        loops: Animation.Infinite
        NumberAnimation { to: 1; duration: zumbel.moves.beat; easing.type: Easing.OutQuad }
        NumberAnimation { to: 0; duration: zumbel.moves.beat; easing.type: Easing.InQuad }
    }

    Glow { anchors.centerIn: parent; width: 420; height: 420; color: Theme.color.art }
    SkinableImage {
        width: zumbel.width
        height: zumbel.height
        y: -zumbel.swing * zumbel.moves.hop
        rotation: (zumbel.swing * 2 - 1) * zumbel.moves.tilt
        scale: zumbel.mood.endsWith("big") ? 1.15 : 1
        address: "tutorialstory/zumbel"

        SkinableImage {
            visible: zumbel.moves.wave > 0
            x: 170
            y: 130
            width: 72
            height: 72
            transformOrigin: Item.Bottom
            rotation: 20 + (zumbel.swing - 0.5) * zumbel.moves.wave
            address: "tutorialstory/paw"
        }
    }
}
