pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// Clouds that hide the worlds until they are there, and part with a whoosh.
Item {
    id: curtain

    property bool open: false
    /// How far each half has moved aside.
    property real gap: 0

    signal revealed

    function reveal() {
        if (open)
            return;
        open = true;
        Sounds.playOneShot("journeyworlds/sounds/clouds-woosh", AudioChannels.SFX, 0.5, 1, JourneyWorlds.name);
        fade.start();
    }

    visible: opacity > 0

    Repeater {
        model: 14

        SkinableImage {
            id: cloud

            required property int index
            readonly property bool fromLeft: index % 2 === 0
            readonly property real rest: Math.floor(index / 2) * curtain.height / 6.4 - 150

            property real drift

            address: "journeyworlds/curtain"
            y: rest + drift
            x: (fromLeft ? -0.12 : 0.42) * curtain.width + (index * 137 % 200)

            transform: Translate { x: (cloud.fromLeft ? -1 : 1) * curtain.gap * (1 - cloud.index * 0.02) }

            SequentialAnimation on drift {
                running: !curtain.open
                loops: Animation.Infinite
                NumberAnimation { from: 0; to: 5; duration: 2400 + cloud.index * 180; easing.type: Easing.InOutSine }
                NumberAnimation { to: 0; duration: 2400 + cloud.index * 180; easing.type: Easing.InOutSine }
            }
        }
    }
    SequentialAnimation {
        id: fade
        onFinished: curtain.revealed()
        NumberAnimation { target: curtain; property: "gap"; to: 1500; duration: 1300; easing.type: Easing.InQuad }
        NumberAnimation { target: curtain; property: "opacity"; to: 0; duration: 500 }
    }
}
