pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// The rooms of a house as pictures, one below the other, with a mark that glides to the current one.
Panel {
    id: rail

    /// Each {name, picture, text}, the picture by its address and the text by its key.
    property var rooms: []
    property string current
    /// Names of those where something waits.
    property var marked: []
    readonly property real step: (height - 12) / Math.max(1, rooms.length)
    readonly property int place: rooms.findIndex(room => room.name === current)

    signal chosen(string name)

    implicitWidth: 116
    implicitHeight: 604

    Accessible.role: Accessible.PageTabList

    Plate {
        look: "own"
        visible: rail.place >= 0
        x: 6
        y: 6 + rail.place * rail.step
        width: rail.width - 12
        height: rail.step

        Behavior on y { NumberAnimation { duration: 600; easing.type: Easing.OutExpo } }
    }
    Repeater {
        model: rail.rooms

        TapPlate {
            id: room

            required property var modelData
            required property int index
            readonly property bool isCurrent: index === rail.place

            x: 6
            y: 6 + index * rail.step
            width: rail.width - 12
            height: rail.step
            holdThreshold: 0
            interactable: !isCurrent
            onTapped: rail.chosen(modelData.name)

            Accessible.role: Accessible.PageTab
            Accessible.name: label.text
            Accessible.selected: isCurrent
            Accessible.onPressAction: room.click()

            SkinableImage {
                anchors.centerIn: parent
                anchors.verticalCenterOffset: -13
                width: 62
                height: 62
                scale: room.isCurrent ? 1.06 : 0.9
                address: room.modelData.picture

                Behavior on scale { NumberAnimation { duration: Theme.motion.screen; easing.type: Easing.OutBack } }
            }
            Label {
                id: label
                x: 2
                y: room.height / 2 + 20
                width: room.width - 4
                text: Tr.text(room.modelData.text)
                color: room.isCurrent ? Theme.inkOn("own").main : Ink.soft
                font.pixelSize: Theme.size.small
                horizontalAlignment: Text.AlignHCenter
            }
            Badge {
                text: rail.marked.includes(room.modelData.name) ? "!" : ""
                x: room.width - 34
                y: room.height / 2 - 48
            }
        }
    }
}
