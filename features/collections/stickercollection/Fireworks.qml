pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// Rockets of stars that burst again and again.
Item {
    id: sky

    Repeater {
        model: [[0.2, 0.3], [0.8, 0.26], [0.14, 0.7], [0.86, 0.66]]

        Item {
            id: rocket

            required property var modelData
            required property int index
            property int count: 15 + Math.floor(Math.random() * 5)

            x: sky.width * modelData[0]
            y: sky.height * modelData[1]

            Repeater {
                model: rocket.count

                SkinableImage {
                    id: spark

                    required property int index
                    readonly property real angle: Math.random() * 2 * Math.PI
                    readonly property real far: 150 + Math.random() * 100
                    property real way

                    width: 34
                    height: 34
                    x: Math.cos(angle) * far * way - 17
                    y: Math.sin(angle) * far * way - 17
                    opacity: 1 - Math.max(0, way * 2 - 1)
                    visible: way > 0 && way < 1
                    scale: 0.5 + Math.random() * 0.6
                    address: index % 3 ? "stickercollection/graphics/common/icon-star" : "icons/gem"

                    SequentialAnimation on way {
                        loops: Animation.Infinite
                        PauseAnimation { duration: 400 + rocket.index * 450 }
                        NumberAnimation { from: 0; to: 1; duration: 1300; easing.type: Easing.OutQuad }
                        PauseAnimation { duration: 3400 - rocket.index * 450 }
                    }
                }
            }
        }
    }
}
