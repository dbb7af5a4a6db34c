import QtQuick
import Casino.Ui

/// What stands on one field of a wheel. Its origin is the wheel's middle, and it is turned to its field: lay out its
/// contents as they are seen under the pointer.
Item {
    id: field

    required property Wheel wheel
    required property int index
    /// 1 while it is lit and when it is flashed; then it fades to 0.
    readonly property real light: lit ? 1 : afterglow
    property bool lit: false
    property int fadeDuration: 300
    property real afterglow: 0

    x: wheel.width / 2
    y: wheel.height / 2
    rotation: wheel.fieldCount + wheel.weights.length > 0 ? wheel.angleOf(index) : 0
    onLitChanged: if (!lit) fading.restart()

    NumberAnimation { id: fading; target: field; property: "afterglow"; from: 1; to: 0; duration: field.fadeDuration }
    Connections {
        target: field.wheel

        function onFlashed(flashed: int) {
            if (flashed === field.index)
                fading.restart();
        }
    }
}
