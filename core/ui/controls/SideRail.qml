pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// The rooms of a screen as pictures with a mark that glides to the current one: one below the other at its side, or in
/// a line above it.
Panel {
    id: rail

    /// Each {name, picture, text}, the picture by its address and the text by its key.
    property var rooms: []
    property string current
    /// Names of those where something waits.
    property var marked: []
    /// On a tablet, where the width is dear.
    property bool lying: false
    readonly property int place: rooms.findIndex(room => room.name === current)
    readonly property real stepX: lying ? (width - 12) / Math.max(1, rooms.length) : 0
    readonly property real stepY: lying ? 0 : (height - 12) / Math.max(1, rooms.length)

    signal chosen(string name)

    implicitWidth: lying ? parent.width : 116
    implicitHeight: lying ? 68 : parent.height

    Accessible.role: Accessible.PageTabList

    Plate {
        look: "own"
        visible: rail.place >= 0
        x: 6 + rail.place * rail.stepX
        y: 6 + rail.place * rail.stepY
        width: rail.stepX || rail.width - 12
        height: rail.stepY || rail.height - 12

        Behavior on x { NumberAnimation { duration: 600; easing.type: Easing.OutExpo } }
        Behavior on y { NumberAnimation { duration: 600; easing.type: Easing.OutExpo } }
    }
    Repeater {
        model: rail.rooms

        TapPlate {
            id: room

            required property var modelData
            required property int index
            readonly property bool isCurrent: index === rail.place
            // Beside the picture, both in the middle.
            readonly property real both: 42 + 8 + Math.min(label.implicitWidth, width - 62)

            x: 6 + index * rail.stepX
            y: 6 + index * rail.stepY
            width: rail.stepX || rail.width - 12
            height: rail.stepY || rail.height - 12
            holdThreshold: 0
            interactable: !isCurrent
            onTapped: rail.chosen(modelData.name)

            Accessible.role: Accessible.PageTab
            Accessible.name: label.text
            Accessible.selected: isCurrent
            Accessible.onPressAction: room.click()

            SkinableImage {
                id: picture
                x: rail.lying ? (room.width - room.both) / 2 : (room.width - width) / 2
                y: (room.height - height) / 2 - (rail.lying ? 0 : 13)
                width: rail.lying ? 42 : 62
                height: width
                scale: room.isCurrent ? 1.06 : 0.9
                address: room.modelData.picture

                Behavior on scale { NumberAnimation { duration: Theme.motion.screen; easing.type: Easing.OutBack } }
            }
            Label {
                id: label
                x: rail.lying ? picture.x + 50 : 0
                y: rail.lying ? (room.height - height) / 2 : room.height / 2 + 20
                width: rail.lying ? room.both - 50 : room.width
                text: Tr.text(room.modelData.text)
                color: room.isCurrent ? Theme.inkOn("own").main : Ink.soft
                font.pixelSize: rail.lying ? Theme.size.text : Theme.size.small
                minimumPixelSize: text.includes(" ") ? font.pixelSize * 0.8 : 11 // a single word isn't broken
                horizontalAlignment: rail.lying ? Text.AlignLeft : Text.AlignHCenter
            }
            Badge {
                text: rail.marked.includes(room.modelData.name) ? "!" : ""
                x: rail.lying ? picture.x + 24 : room.width - 34
                y: rail.lying ? 0 : room.height / 2 - 48
            }
        }
    }
}
