pragma ComponentBehavior: Bound

import QtQuick
import Casino.Bingo
import Casino.Ui

/// The last balls: the newest is twice as large, and pushes the oldest off the end.
Item {
    id: rail

    required property var balls
    /// Left edge and size of each place, from the drum on.
    readonly property var places: [[-90, 50], [30, 104], [169, 58], [251, 58], [333, 58]]

    width: 520
    height: 120

    Repeater {
        model: RecordModel { records: rail.balls; key: "number" }

        BingoBall {
            id: ball

            required property bingoDrawing record
            required property int index
            property bool rolls: false
            readonly property var place: rail.places[rolls ? Math.min(rail.balls.length - index, rail.places.length - 1) : 0]

            number: record.number
            hue: record.hue
            x: place[0]
            y: 115 - width
            width: place[1]
            rotation: rolls ? 0 : -260
            Component.onCompleted: rolls = true

            Behavior on x { NumberAnimation { duration: 1000; easing.type: Easing.OutQuad } }
            Behavior on width { NumberAnimation { duration: 1000; easing.type: Easing.OutQuad } }
            Behavior on rotation { NumberAnimation { duration: 1000; easing.type: Easing.OutQuad } }
        }
    }
}
