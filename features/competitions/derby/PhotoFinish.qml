pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// The horses run into the flash, and the photo drops in askew, with all of them in their true order.
Item {
    id: finish

    /// Each {color, userId, own}, the first one first. With fewer than four there is no photo.
    property var racers: []
    readonly property var colors: AssetManager.palette("derby")

    visible: racers.length >= 4
    Component.onCompleted: if (visible) show.start()
    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("derby.photo")
    Accessible.onPressAction: show.complete()

    TapPlate {
        anchors.fill: parent
        look: ""
        onTapped: show.complete()
        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("derby.skip")
        Accessible.onPressAction: show.complete()
    }
    SkinableImage {
        anchors.centerIn: parent
        width: Math.max(parent.width, parent.height * 7 / 3)
        height: width * 3 / 7
        address: "derby/line"
    }
    Item {
        id: runners
        width: 900
        height: parent.height

        Repeater {
            model: finish.racers.slice(0, 4)

            Horse {
                required property var modelData
                required property int index
                x: 700 - index * 170
                y: finish.height * 0.62 + index * 34
                scale: 1.7
                color: modelData.color
                number: index + 1
                userId: modelData.userId ?? ""
                    own: modelData.own ?? false
                gallops: true
            }
        }
    }
    Plate {
        id: photo
        look: "card"
        anchors.centerIn: parent
        width: 640
        height: 430
        opacity: 0

        Rectangle { anchors.fill: parent; radius: Theme.radius.tile; color: finish.colors.paper }
        Item {
            x: 20
            y: 20
            width: 600
            height: 330
            clip: true

            SkinableImage { anchors.centerIn: parent; width: 770; height: 330; address: "derby/line" }
            Repeater {
                model: finish.racers.slice(0, 4)

                Horse {
                    required property var modelData
                    required property int index
                    x: 500 - index * 132
                    y: 236 + index * 26
                    scale: 1.35
                    color: modelData.color
                    number: index + 1
                    userId: modelData.userId ?? ""
                    own: modelData.own ?? false
                }
            }
        }
        Headline {
            y: 366
            width: parent.width
            text: Tr.text("derby.photo")
            color: finish.colors.saddle
            horizontalAlignment: Text.AlignHCenter
        }
    }
    Rectangle { id: flash; anchors.fill: parent; color: finish.colors.paper; opacity: 0 }
    SequentialAnimation {
        id: show

        NumberAnimation { target: runners; property: "x"; from: -900; to: finish.width * 0.5 - 300; duration: 1300 }
        ScriptAction { script: shutter.play() }
        NumberAnimation { target: flash; property: "opacity"; to: 1; duration: 60 }
        PropertyAction { target: runners; property: "visible"; value: false }
        ParallelAnimation {
            NumberAnimation { target: flash; property: "opacity"; to: 0; duration: 420 }
            NumberAnimation { target: photo; property: "opacity"; to: 1; duration: 120 }
            NumberAnimation { target: photo; property: "scale"; from: 1.7; to: 1; duration: 420; easing.type: Easing.OutBack }
            NumberAnimation { target: photo; property: "rotation"; from: 14; to: -5; duration: 420; easing.type: Easing.OutQuad }
        }
        PauseAnimation { duration: 1680 }
        NumberAnimation { target: finish; property: "opacity"; to: 0; duration: 260 }
        PropertyAction { target: finish; property: "visible"; value: false }
    }
    SkinableAudioInjector { id: shutter; address: "derby/sounds/shutter"; feature: "derby" }
}
