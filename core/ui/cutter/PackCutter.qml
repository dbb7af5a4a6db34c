pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// A sealed pack that the player cuts open with a swipe. It is open when its top edge is off; a finger that begins on
/// the pack cuts nothing, so the cutter is larger than the pack.
///
///     PackCutter {
///         anchors.fill: parent
///         pack: Qt.rect(490, 130, 300, 420)
///         name: Tr.text("symbols.open_pack")
///         onOpened: cards.slideOut()
///
///         SkinableImage { anchors.fill: parent; address: "symbols/pack" }
///     }
SwipeCutter {
    id: cutter

    /// What the pack looks like.
    default property alias look: sealed.data
    /// For those who can't see or swipe it: their action opens the pack.
    required property string name
    property string sound: "sounds/sfx/rip"
    /// The feature whose volume counts as well.
    property string feature
    property color light: "#FFF6C9"

    function inPack(outline: var): var {
        return outline.map(point => Qt.point(point.x - cutter.pack.x, point.y - cutter.pack.y));
    }

    onCut: (piece, from, to) => {
        Sounds.playOneShot(cutter.sound, AudioChannels.SFX, 1, 1, cutter.feature);
        loose.createObject(cutter, {shape: cutter.inPack(piece)});
        gash.createObject(cutter, {from: from, to: to});
    }

    component Ray: Item {
        id: ray

        property point from
        property point to
        property real strength: 1

        x: from.x
        y: from.y - height / 2
        width: Math.hypot(to.x - from.x, to.y - from.y)
        height: 18
        transformOrigin: Item.Left
        rotation: Math.atan2(to.y - from.y, to.x - from.x) * 180 / Math.PI
        opacity: strength

        Glow { x: -30; y: -28; width: ray.width + 60; height: 74; color: cutter.light; opacity: 0.8 }
        Rectangle {
            anchors.centerIn: parent
            width: parent.width
            height: 7
            radius: 4
            gradient: Gradient {
                orientation: Gradient.Horizontal
                GradientStop { position: 0; color: Qt.alpha(cutter.light, 0) }
                GradientStop { position: 0.4; color: cutter.light }
                GradientStop { position: 1; color: "white" }
            }
        }
    }

    Item {
        id: sealed
        x: cutter.pack.x
        y: cutter.pack.y
        width: cutter.pack.width
        height: cutter.pack.height
        Accessible.role: Accessible.Button
        Accessible.ignored: cutter.open
        Accessible.name: cutter.name
        Accessible.onPressAction: cutter.cutOpen()
    }
    ShaderEffectSource {
        id: picture
        visible: false
        sourceItem: sealed
        hideSource: true
        smooth: true
        textureSize: cutter.pixels
    }
    CutPiece {
        id: rest

        property real fall

        x: cutter.pack.x
        y: cutter.pack.y + fall
        width: sealed.width
        height: sealed.height
        source: picture
        outline: cutter.inPack(cutter.rest)

        NumberAnimation on fall {
            running: cutter.open
            to: 1000
            duration: 1000
            easing.type: Easing.InQuad
        }
    }
    Ray {
        visible: cutter.swiping && width > 4
        from: cutter.from
        to: cutter.to
    }
    Component {
        id: loose

        CutPiece {
            id: piece

            property var shape
            readonly property real turn: (Math.random() < 0.5 ? -1 : 1) * (120 + Math.random() * 240)

            x: rest.x
            y: cutter.pack.y
            width: rest.width
            height: rest.height
            source: picture
            outline: shape
            transformOrigin: Item.Top

            ParallelAnimation {
                running: true
                onFinished: piece.destroy()

                RotationAnimation { target: piece; property: "rotation"; to: piece.turn; duration: 1100 }
                NumberAnimation { target: piece; property: "x"; to: piece.x + piece.turn; duration: 1100 }
                SequentialAnimation {
                    NumberAnimation { target: piece; property: "y"; to: cutter.pack.y - 130; duration: 320; easing.type: Easing.OutQuad }
                    NumberAnimation { target: piece; property: "y"; to: cutter.pack.y + 900; duration: 780; easing.type: Easing.InQuad }
                }
            }
        }
    }
    Component {
        id: gash

        Ray {
            id: line

            NumberAnimation on strength { to: 0; duration: 500; onFinished: line.destroy() }
        }
    }
}
