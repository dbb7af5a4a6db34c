import QtQuick
import Casino.Ui

/// The way to a level from the one before: golden once it is done.
Item {
    id: way

    /// Where the level before stands, seen from here.
    property point before
    property bool lit: false

    // The line is 80 units long and begins 10 units inside its picture.
    SkinableImage {
        x: way.before.x - 10
        y: way.before.y - 20
        address: way.lit ? "levelroadmap/way lit" : "levelroadmap/way"
        transform: [
            Scale { origin.x: 10; xScale: -way.before.x / 80 },
            Rotation { origin { x: 10; y: 20 } angle: Math.atan2(-way.before.y, -way.before.x) * 180 / Math.PI }
        ]
    }
}
