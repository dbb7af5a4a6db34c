pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// Clouds that drift over the sea, all at their own pace. Hardly anybody has seen the rarest.
Item {
    id: sky

    property int cloudDensity: 20

    Repeater {
        model: Math.ceil(sky.width * sky.height / 250000 * sky.cloudDensity * 0.01)

        SkinableImage {
            id: cloud

            readonly property real size: 0.5 + Math.random() * 0.5
            readonly property real speed: 2 + Math.random() * 2
            readonly property real begin: Math.random() * sky.width

            address: "journeyworlds/worlds/clouds/f-clouds_" + (Math.random() < 0.001 ? "awesome" : Math.floor(Math.random() * 4))
            y: Math.random() * sky.height
            scale: size
            opacity: 0.8

            SequentialAnimation {
                running: sky.visible
                XAnimator { target: cloud; from: cloud.begin; to: sky.width; duration: (sky.width - cloud.begin) / cloud.speed * 1000 }
                XAnimator { target: cloud; from: 0; to: sky.width; duration: sky.width / cloud.speed * 1000; loops: Animation.Infinite }
            }
        }
    }
}
