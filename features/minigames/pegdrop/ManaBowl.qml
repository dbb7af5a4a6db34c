pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// Fills with liquid until a beetle is ready.
Item {
    id: bowl

    /// From 0 to 1.
    property real progress: 0
    property bool lively: true
    property real level: Math.max(0, Math.min(1, progress))
    /// Of the liquid's surface, from the top of the bowl.
    readonly property real surface: 160 - 112 * level

    width: 260
    height: 210

    Behavior on level { NumberAnimation { duration: 1000; easing.type: Easing.InOutQuad } }

    SkinableImage { address: "zudezuziv/bowl" }
    Item {
        y: bowl.surface
        width: parent.width
        height: parent.height - y
        clip: true

        SkinableImage { y: -bowl.surface; address: "zudezuziv/liquid" }
        Repeater {
            model: 5

            SkinableImage {
                id: bubble

                required property int index

                x: 80 + (index * 43) % 92
                width: 10 + (index * 7) % 9
                height: width
                address: "zudezuziv/bubble"

                YAnimator {
                    target: bubble
                    running: bowl.lively && bowl.visible
                    loops: Animation.Infinite
                    from: 128
                    to: -20
                    duration: 2600 + bubble.index * 420
                }
            }
        }
    }
    SkinableImage { address: "zudezuziv/bowl rim" }
}
