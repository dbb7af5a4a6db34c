pragma ComponentBehavior: Bound

import QtQuick
import Casino.Digger
import Casino.Ui

/// The tools: the shovels that spins bring, all shovels, the scanners, and the way to more.
Item {
    width: 400
    height: 50

    Plate {
        look: "well"
        x: 12
        width: 196
        height: 46

        Accessible.role: Accessible.StaticText
        Accessible.name: Tr.text("dinodigger.shovels") + ": " + Digger.shovels

        Repeater {
            id: slots
            model: Math.min(6, Digger.mostSpinShovels)

            Item {
                id: slot

                required property int index
                readonly property bool filled: index < Digger.spinShovels

                readonly property real room: 129 / Math.max(3, slots.count)

                x: 7 + room * index
                y: 23 - height / 2
                width: room - 5
                height: width

                ProgressRing {
                    anchors.fill: parent
                    thickness: 3.5
                    progress: slot.filled ? 1 : slot.index === Digger.spinShovels ? Digger.shovelProgress / 100 : 0
                }
                SkinableImage {
                    anchors.centerIn: parent
                    width: parent.width - 8
                    height: width
                    address: "dinodigger/shovel"
                    opacity: slot.filled ? 1 : 0.3
                    grey: !slot.filled
                }
            }
        }
        Caption {
            x: 136
            width: 52
            height: 46
            text: Digger.shovels
            size: Theme.size.popup - 6
            family: Theme.font.display
            color: Ink.main
        }
    }
    Plate {
        look: "well"
        x: 218
        width: 96
        height: 46

        Accessible.role: Accessible.StaticText
        Accessible.name: Tr.text("dinodigger.detectors") + ": " + Digger.detectors

        SkinableImage { x: 6; y: 4; width: 38; height: 38; address: "dinodigger/detector" }
        Caption {
            x: 46
            width: 44
            height: 46
            text: Digger.detectors
            size: Theme.size.popup - 6
            family: Theme.font.display
            color: Ink.main
        }
    }
    IconButton {
        x: 324
        width: 64
        height: 48
        look: "price"
        icon: "icons/shop"
        name: Tr.text("dinodigger.shop")
        onClicked: Digger.openShop()
    }
}
