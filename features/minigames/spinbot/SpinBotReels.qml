pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// The three reels behind their glass, in 318 x 166. They stand, turn, or come to rest on a win.
Item {
    id: reels

    property bool turning: false
    property bool winning: false

    width: 318
    height: 166

    Repeater {
        model: 3

        Item {
            id: reel
            required property int index

            x: 5 + 104 * index
            y: 5
            width: 100
            height: 156
            clip: true

            SkinableImage {
                id: strip
                address: "spinbot/reel"
                y: [-117, -273, -195][reel.index]
            }
            NumberAnimation {
                target: strip
                property: "y"
                running: reels.turning && !reels.winning
                from: -468
                to: 0
                duration: 620 + 90 * reel.index
                loops: Animation.Infinite
            }
            // On the gems.
            NumberAnimation {
                target: strip
                property: "y"
                running: reels.winning
                to: -429
                duration: 260 + 180 * reel.index
                easing.type: Easing.OutBack
            }
        }
    }
    SkinableImage { address: "spinbot/shine"; opacity: reels.winning ? 1 : 0; Behavior on opacity { NumberAnimation { duration: 300 } } }
    SkinableImage { address: "spinbot/glass" }
}
