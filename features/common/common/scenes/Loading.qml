pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// The first thing a player sees, while the client starts.
Scene {
    id: scene

    /// Narrow screens have smaller things, on the same ground.
    readonly property real narrowness: Math.min(1, width / 1200)

    Scenery {
        view: Scenery.Outdoors
        anchors.fill: parent
    }
    Repeater {
        model: Theme.loading.pictures

        SkinableImage {
            id: picture
            required property var modelData
            readonly property real place: modelData.x * scene.narrowness
            address: modelData.art
            x: modelData.from === "left" ? place
                : modelData.from === "right" ? scene.width - place - width
                : scene.width / 2 + place - width / 2
            width: modelData.size * scene.narrowness
            height: width
            y: modelData.y + modelData.size - height
            rotation: modelData.turn
            mirror: modelData.mirror ?? false

            Glow {
                z: -1
                visible: picture.modelData.stands ?? false
                color: Theme.color.ground
                width: picture.width * 1.3
                height: picture.height * 0.22
                x: -picture.width * 0.1
                y: picture.height * 0.85
            }
        }
    }
    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: Theme.loading.titleTop
        spacing: Theme.loading.titleGap

        Repeater {
            model: Theme.logo(Device.regionLong)

            Lettering {
                required property string modelData
                required property int index
                anchors.horizontalCenter: parent.horizontalCenter
                width: Math.min(implicitWidth, 780 * scene.narrowness)
                text: modelData
                look: index === 0 ? Theme.loading.letters : "gold"
                size: index === 0 ? Theme.loading.titleSize : Theme.loading.titleSize * 0.88
                arc: index === 0 ? 0.12 : 0.05
            }
        }
    }
    Item {
        anchors.horizontalCenter: parent.horizontalCenter
        y: Theme.loading.barTop
        width: Theme.loading.barWidth * scene.narrowness
        height: Theme.loading.barHeight

        Plate {
            look: "loading bar"
            anchors.fill: parent
        }
        ProgressBar {
            id: bar
            anchors.fill: parent
            kind: ProgressBar.Value
            progress: StartUp.progress
            moveSpeed: 5
        }
        SkinableImage {
            address: Theme.loading.roller ?? ""
            width: bar.height * 1.5
            height: width
            x: bar.shown * (bar.width - bar.height) + (bar.height - width) / 2
            y: (bar.height - height) / 2
            rotation: x * 360 / (Math.PI * width)
        }
        Caption {
            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height + 14
            width: Math.min(implicitWidth, scene.width - 2 * Theme.space.edge)
            text: StartUp.message
            color: Ink.main
            family: Theme.font.text
            size: Theme.size.text
        }
    }
    Plate {
        look: "pill plain"
        visible: AssetManager.downloadProgress >= 0
        anchors.horizontalCenter: parent.horizontalCenter
        y: Theme.loading.barTop - height - Theme.space.tile
        width: download.width + 2 * Theme.space.inner
        height: 34

        Row {
            id: download
            anchors.centerIn: parent
            spacing: Theme.space.tile

            ProgressBar {
                anchors.verticalCenter: parent.verticalCenter
                width: 160
                height: 12
                kind: ProgressBar.Chosen
                progress: AssetManager.downloadProgress
            }
            Caption {
                text: "Loading into Memory"
                color: Ink.main
                family: Theme.font.text
                size: Theme.size.small
            }
        }
    }
    // Nobody should take a test server for the real one.
    Plate {
        look: "dot"
        visible: !Config.live
        x: 12
        y: 12
        width: 10
        height: 10
    }
}
