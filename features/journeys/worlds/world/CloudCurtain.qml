pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// Clouds that hide the worlds until they are there, and part with a whoosh.
Item {
    id: curtain

    property bool open: false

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
            readonly property real rest: (fromLeft ? -0.12 : 0.42) * curtain.width + (index * 137 % 200)

            address: "journeyworlds/curtain"
            x: rest
            y: Math.floor(index / 2) * curtain.height / 6.4 - 150

            SequentialAnimation {
                running: !curtain.open
                loops: Animation.Infinite
                NumberAnimation { target: cloud; property: "x"; to: cloud.rest + (cloud.fromLeft ? 5 : -5); duration: 2400 + cloud.index * 180; easing.type: Easing.InOutSine }
                NumberAnimation { target: cloud; property: "x"; to: cloud.rest; duration: 2400 + cloud.index * 180; easing.type: Easing.InOutSine }
            }
            NumberAnimation { target: cloud; property: "x"; running: curtain.open; to: cloud.rest + (cloud.fromLeft ? -1200 : 1200); duration: 1000 + cloud.index * 36; easing.type: Easing.InQuad }
        }
    }
    SequentialAnimation {
        id: fade
        PauseAnimation { duration: 1000 }
        NumberAnimation { target: curtain; property: "opacity"; to: 0; duration: 500 }
    }
}
