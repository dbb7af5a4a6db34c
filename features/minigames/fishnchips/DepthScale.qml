pragma ComponentBehavior: Bound

import QtQuick
import Casino.FishNChips
import Casino.Ui

/// How deep the hook is. The marks rise as it sinks, and come back at the bottom with greater numbers.
Repeater {
    id: depths

    required property real scrolled
    readonly property real upper: Math.max(124, 214 - scrolled)
    readonly property int first: Math.max(1, Math.ceil((upper - 154 + scrolled) / 120))

    readonly property var colors: AssetManager.palette("fishnchips")

    model: 4

    Item {
        id: mark

        required property int index
        readonly property int number: depths.first + ((index - depths.first) % 4 + 4) % 4

        y: 154 + 120 * number - depths.scrolled
        opacity: Math.max(0, Math.min(1, (y - depths.upper) / 30, (536 - y) / 30))
        visible: opacity > 0

        SkinableImage { y: -55; address: "fishnchips/ticks" }
        Rectangle {
            x: 19
            y: -11
            width: mark.number < 50 ? 52 : 64
            height: 22
            radius: 11
            color: depths.colors.scale

            Caption {
                anchors.fill: parent
                text: Tr.text("fishnchips.depth", {metres: mark.number * 20})
                family: Theme.font.strong
                size: Theme.size.least
            }
        }
    }
}
