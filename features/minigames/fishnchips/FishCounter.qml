pragma ComponentBehavior: Bound

import QtQuick
import Casino.FishNChips
import Casino.Ui

/// How many fish hang on the hook, of how many the rod holds. A tap unfolds the ten kinds.
Item {
    id: counter

    property bool open: false
    readonly property FishingSea sea: FishNChips.sea
    readonly property string countText: sea.caught + (FishNChips.fishLimit > 0 ? "/" + FishNChips.fishLimit : "")

    width: 146
    height: 44

    TapPlate {
        id: plate
        look: "pill"
        width: 146
        height: 44
        onTapped: counter.open = !counter.open

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("fishnchips.caught", {count: counter.countText})
        Accessible.onPressAction: plate.click()

        SkinableImage { id: icon; x: 5; y: 3; width: 38; height: 38; address: "fishnchips/images/fishes/fish-3" }
        Caption { x: 44; width: 72; height: 44; text: counter.countText; size: Theme.size.title; color: Ink.main }
        Glyph {
            x: 120
            y: 14
            width: 16
            height: 16
            name: "down"
            color: Ink.soft
            rotation: counter.open ? 180 : 0

            Behavior on rotation { NumberAnimation { duration: 200 } }
        }
    }
    Plate {
        look: "panel"
        y: 50
        width: 376
        height: 152
        transformOrigin: Item.Top
        visible: scaleY.yScale > 0
        transform: Scale { id: scaleY; yScale: counter.open ? 1 : 0; Behavior on yScale { NumberAnimation { duration: 200 } } }

        Grid {
            x: 10
            y: 8
            columns: 5

            Repeater {
                model: counter.sea.counts.length

                Item {
                    id: cell

                    required property int index
                    readonly property int count: counter.sea.counts[index]

                    width: 71
                    height: 68

                    Accessible.role: Accessible.StaticText
                    Accessible.name: Tr.text("fishnchips.kind_" + (index + 1)) + ": " + count

                    SkinableImage {
                        x: 13
                        y: 2
                        width: 45
                        height: 45
                        address: "fishnchips/images/fishes/fish-" + (cell.index + 1)
                        opacity: cell.count ? 1 : 0.45
                    }
                    Caption {
                        y: 46
                        width: 71
                        height: 22
                        text: cell.count ? "x" + cell.count : "-"
                        size: Theme.size.text
                        color: cell.count ? Ink.value : Ink.soft
                    }
                }
            }
        }
    }
    Connections {
        target: counter.sea
        function onBitten() {
            pulse.restart();
        }
    }
    SequentialAnimation {
        id: pulse
        ScaleAnimator { target: icon; from: 1; to: 1.5; duration: 200 }
        ScaleAnimator { target: icon; from: 1.5; to: 1; duration: 200 }
    }
}
