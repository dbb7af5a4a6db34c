pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// Rocks and plants at both edges: two pieces a side take turns, and each looks as its own depth does.
Item {
    id: rocks

    required property string kind
    /// How fast they slide by, beside the water.
    required property real pace
    required property real scrolled

    Repeater {
        model: 4

        SkinableImage {
            required property int index
            readonly property real ahead: index % 2 ? 310 : 0
            readonly property real way: rocks.scrolled * rocks.pace + ahead
            readonly property int first: Math.floor(way / 620)
            readonly property int piece: first + (((index >> 1) - first) % 2 + 2) % 2
            readonly property int zone: Math.max(0, Math.min(4, Math.floor((piece * 620 - ahead) / rocks.pace / 6000)))

            x: ahead ? 270 : 0
            y: piece * 620 - way
            mirror: ahead > 0
            address: `fishnchips/${rocks.kind} ${zone}`
        }
    }
}
