pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// Three stars, so many of them won. A new one pops.
Row {
    id: bar

    property int stars: 0
    property real size: 31
    /// One stands out.
    property int focused: -1

    spacing: -1

    Repeater {
        model: 3

        SkinableImage {
            id: star

            required property int index
            readonly property bool full: index < bar.stars

            width: bar.size
            height: bar.size
            y: index === 1 ? bar.size * 0.14 : 0
            address: full ? "journeyworlds/general/star-full" : "journeyworlds/general/star-empty"
            scale: bar.focused === index ? 1.1 : 1
            onFullChanged: if (full) pop.restart()

            Behavior on scale { NumberAnimation { duration: 100 } }
            SequentialAnimation {
                id: pop
                RotationAnimator { target: star; from: -40; to: 0; duration: 400; easing.type: Easing.OutBack }
            }
        }
    }
}
