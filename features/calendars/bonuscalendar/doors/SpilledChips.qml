pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// Chips that tumble out of the crack of a door: x, y, width and turn of each.
Repeater {
    SkinableImage {
        required property var modelData
        x: modelData[0]
        y: modelData[1]
        width: modelData[2]
        height: width
        rotation: modelData[3]
        address: "icons/chips"
    }
}
