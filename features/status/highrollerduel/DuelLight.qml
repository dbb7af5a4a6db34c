import QtQuick
import Casino.HighrollerDuel
import Casino.Ui

/// One of the spotlights: it swings, or turns to the leader.
SkinableImage {
    id: light

    required property int lights
    required property bool toTheLeft
    /// Where it stands, its turn and its strength when it points to the left and to the right.
    required property var poses
    property real home: 0

    readonly property var pose: poses[toTheLeft ? 0 : 1]

    address: "highrollerduel/light"
    transformOrigin: Item.Top
    visible: lights !== HighrollerDuel.Off
    x: home - width / 2

    states: State {
        name: "pointing"
        when: light.lights === HighrollerDuel.OnLeader
        PropertyChanges {
            light.x: 136 + light.pose[0] * 1.2 - light.width / 2
            light.rotation: light.pose[1]
            light.opacity: light.pose[2]
        }
    }
    Behavior on x { NumberAnimation { duration: 1000; easing.type: Easing.InOutQuad } }
    Behavior on opacity { NumberAnimation { duration: 1000 } }
    Behavior on rotation {
        enabled: light.lights === HighrollerDuel.OnLeader
        NumberAnimation { duration: 1000; easing.type: Easing.InOutQuad }
    }

    SequentialAnimation {
        id: flicker

        readonly property real least: 0.3 + 0.4 * Math.random()

        running: light.lights === HighrollerDuel.Swinging
        loops: Animation.Infinite

        OpacityAnimator { target: light; from: 1; to: flicker.least; duration: 1000 }
        OpacityAnimator { target: light; from: flicker.least; to: 1; duration: 1000 }
    }
    SequentialAnimation {
        running: light.lights === HighrollerDuel.Swinging
        loops: Animation.Infinite

        RotationAnimator { target: light; from: -16; to: 16; duration: 1300 + light.home * 3; easing.type: Easing.InOutSine }
        RotationAnimator { target: light; from: 16; to: -16; duration: 1300 + light.home * 3; easing.type: Easing.InOutSine }
    }
}
