pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// A picture that passes without an end: every second copy is mirrored, so that the ends meet.
Item {
    id: strip

    required property string address
    /// How far the street has been walked.
    property real walked: 0
    /// The share of it that the layer moves.
    property real speed: 1
    readonly property real step: 1678 // a little less than a picture: no gap on a screen that rounds
    readonly property real shift: {
        const period = 2 * step;
        return ((walked * speed % period) + period) % period;
    }

    width: parent.width

    Repeater {
        model: 4

        SkinableImage {
            required property int index
            x: index * strip.step - strip.shift
            visible: x < strip.width && x + strip.step > 0
            width: 1680
            height: strip.height
            mirror: index % 2 === 1
            address: strip.address
        }
    }
}
