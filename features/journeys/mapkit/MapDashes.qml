pragma ComponentBehavior: Bound

import QtQuick
import Casino.MapKit
import Casino.Ui

/// The dashes of a way. One that has just been found grows from stop to stop.
Item {
    id: dashes

    required property mapPath path

    signal grown

    Repeater {
        model: dashes.path.dashes.length

        SkinableImage {
            id: dash

            required property int index

            address: dashes.path.done ? "mapkit/dash done" : "mapkit/dash"
            x: dashes.path.dashes[index].x - width / 2
            y: dashes.path.dashes[index].y - height / 2
            rotation: dashes.path.turns[index]
            scale: dashes.path.fresh ? 0 : 1

            SequentialAnimation {
                running: dashes.path.fresh
                onFinished: if (dash.index === dashes.path.dashes.length - 1) dashes.grown()
                PauseAnimation { duration: dash.index * 100 }
                ScaleAnimator { target: dash; from: 0; to: 1; duration: 500; easing.type: Easing.OutBack }
            }
        }
    }
}
