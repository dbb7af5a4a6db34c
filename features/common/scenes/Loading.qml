pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// The first thing a player sees, while the client starts.
Scene {
    id: scene

    Scenery {
        view: Scenery.Outdoors
        anchors.fill: parent
    }
    Repeater {
        model: Theme.loading.pictures

        SkinableImage {
            required property var modelData
            address: modelData.art
            x: modelData.from === "left" ? modelData.x : modelData.from === "right" ? scene.width - modelData.x - width : scene.width / 2 + modelData.x - width / 2
            // Narrow screens have smaller things at the sides, on the same ground.
            width: modelData.size * (modelData.from === "center" ? 1 : Math.min(1, scene.width / 1200))
            height: width
            y: modelData.y + modelData.size - height
            rotation: modelData.turn
            mirror: modelData.mirror ?? false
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
                width: Math.min(implicitWidth, scene.width * 0.62)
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
        width: Theme.loading.barWidth
        height: Theme.loading.barHeight

        Plate {
            look: "loading bar"
            anchors.fill: parent
        }
        ProgressBar {
            anchors.fill: parent
            kind: ProgressBar.Value
            progress: StartUp.progress
            moveSpeed: 5
        }
        Label {
            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height + 14
            text: StartUp.message
        }
    }
    ProgressBar {
        anchors.horizontalCenter: parent.horizontalCenter
        y: Theme.loading.barTop - 34
        width: 240
        height: 12
        visible: AssetManager.downloadProgress >= 0
        progress: AssetManager.downloadProgress
        progressText: visible ? "Loading into Memory" : ""
        kind: ProgressBar.Chosen
    }
    // Nobody should take a test server for the real one.
    Rectangle {
        visible: !Config.live
        x: 12
        y: 12
        width: 10
        height: 10
        radius: 5
        color: Theme.color.dot
    }
}
