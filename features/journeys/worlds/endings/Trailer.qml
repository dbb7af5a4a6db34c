pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds
import Casino.Ui

/// The clip that new players see: out over the sea, along a way, to a chest that bursts open. Eight seconds.
Item {
    id: trailer

    property real step: 0

    signal ended

    component Words: Lettering {
        anchors.horizontalCenter: parent?.horizontalCenter
        y: 560
        size: 64
        look: "gold"
        width: Math.min(implicitWidth, (parent?.width ?? 0) * 0.85)
    }

    Component.onCompleted: Sounds.playOneShot("journeyworlds/sounds/intro-long", AudioChannels.Music, 1, 1, JourneyWorlds.name)

    TapPlate {
        id: anywhere
        anchors.fill: parent
        animate: false
        clickSound: false
        onTapped: trailer.ended()
        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("journey-worlds.skip")
        Accessible.onPressAction: anywhere.click()
    }
    Rectangle { anchors.fill: parent; color: Theme.color.window }
    Item {
        id: sea
        anchors.fill: parent
        clip: true

        SkinableImage { anchors.centerIn: parent; width: 1680; height: 720; scale: 1.2; address: "journeyworlds/worlds/sea" }
        SkinableImage {
            id: island
            address: "journeyworlds/bundles/palms/island"
            anchors.centerIn: parent
            width: 1400
            height: 800
            scale: 0.3
        }
        SkinableImage { id: boat; address: "journeyworlds/boat"; y: 430; width: 150; height: 150; x: -160 }
        Words { text: Theme.buttonText(Tr.text("journey-worlds.trailer_1")) }
    }
    Item {
        id: way
        anchors.fill: parent
        opacity: 0

        SkinableImage {
            anchors.centerIn: parent
            width: 1680
            height: 720
            scale: Math.max(1, trailer.width / width)
            address: "journeyworlds/factory/default"
        }
        Repeater {
            model: ["easy", "medium", "hard", "event", "plus"]

            SkinableImage {
                id: stone
                required property string modelData
                required property int index
                address: "journeyworlds/chapter/waypoint-" + modelData
                x: trailer.width / 2 + (index - 2) * 200 - width / 2
                y: 330 + (index % 2) * 70
                scale: trailer.step > index ? 1.2 : 0

                Behavior on scale { NumberAnimation { duration: 350; easing.type: Easing.OutBack } }
            }
        }
        Words { text: Theme.buttonText(Tr.text("journey-worlds.trailer_2")) }
    }
    Item {
        id: treasure
        anchors.fill: parent
        opacity: 0

        SkinableImage {
            anchors.centerIn: parent
            width: 1680
            height: 720
            scale: Math.max(1, trailer.width / width)
            address: "journeyworlds/endings/stage"
        }
        Rays { x: (trailer.width - width) / 2; y: -160; width: 1000; height: 1000; opacity: chest.open ? 1 : 0 }
        SkinableSkeletonGraphic {
            id: chest
            property bool open: false
            address: open ? "journeyworlds/chapter/great-chest-3-opened" : "journeyworlds/chapter/great-chest-3-chained"
            anchors.horizontalCenter: parent.horizontalCenter
            y: 170
            width: 360
            height: 336
        }
        Words { text: Theme.buttonText(Tr.text("journey-worlds.trailer_3")) }
    }
    SequentialAnimation {
        running: true
        onFinished: trailer.ended()

        ParallelAnimation {
            NumberAnimation { target: island; property: "scale"; from: 0.3; to: 0.9; duration: 2800; easing.type: Easing.InOutQuad }
            NumberAnimation { target: boat; property: "x"; from: -160; to: 500; duration: 2800; easing.type: Easing.OutQuad }
        }
        NumberAnimation { target: way; property: "opacity"; to: 1; duration: 300 }
        NumberAnimation { target: trailer; property: "step"; from: 0; to: 5.5; duration: 2000 }
        NumberAnimation { target: treasure; property: "opacity"; to: 1; duration: 300 }
        ScriptAction { script: chest.setAnimation(0, "shake", false) }
        PauseAnimation { duration: 800 }
        ScriptAction {
            script: {
                chest.open = true;
                chest.setAnimation(0, "open", false);
                Sounds.playOneShot("journeyworlds/sounds/collect", AudioChannels.SFX, 1, 1, JourneyWorlds.name);
            }
        }
        PauseAnimation { duration: 1800 }
    }
    DefaultButton {
        x: trailer.width - width - Theme.space.edge - Stage.notch
        y: 20
        text: Tr.text("journey-worlds.skip")
        onClicked: trailer.ended()
    }
}
