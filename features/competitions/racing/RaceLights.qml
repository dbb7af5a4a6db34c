pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// A row of lamps. One light runs along it, or as many burn as are told.
Row {
    id: lights

    property int count: 4
    property bool runs: true
    property int lit: 0
    /// Of the lamps that burn: "red" or "green".
    property string color: "red"
    property int current: 0

    spacing: Theme.space.tile
    onVisibleChanged: current = 0

    Timer {
        interval: 300
        repeat: true
        running: lights.runs && lights.visible
        onTriggered: lights.current = (lights.current + 1) % lights.count
    }
    Repeater {
        model: lights.count

        SkinableImage {
            required property int index

            width: 52
            height: 52
            address: "racing/light " + ((lights.runs ? index === lights.current : index < lights.lit) ? lights.color : "off")
        }
    }
}
