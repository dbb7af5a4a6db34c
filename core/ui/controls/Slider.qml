import QtQuick
import Casino.Ui

/// Sets a value between 0 and 1, such as a volume.
Item {
    id: slider

    property real value: 0
    required property string name

    /// By the player's hand.
    signal moved(real value)

    implicitWidth: 270
    implicitHeight: Theme.measure.touch

    Accessible.role: Accessible.Slider
    Accessible.name: name
    Accessible.onIncreaseAction: slider.set(value + 0.1)
    Accessible.onDecreaseAction: slider.set(value - 0.1)

    function set(share: real) {
        value = Math.min(1, Math.max(0, share));
        moved(value);
    }

    Plate {
        look: "track"
        width: parent.width
        height: 16
        anchors.verticalCenter: parent.verticalCenter

        Plate {
            look: "fill chosen"
            x: 2.5
            y: 2.5
            height: parent.height - 5
            width: Math.max(height, knob.x + knob.width / 2)
        }
    }
    Plate {
        id: knob
        look: "knob"
        width: 32
        height: 32
        x: (slider.width - width) * slider.value
        anchors.verticalCenter: parent.verticalCenter
    }
    MouseArea {
        anchors.fill: parent
        preventStealing: true
        onPressed: event => slider.set((event.x - knob.width / 2) / (width - knob.width))
        onPositionChanged: event => slider.set((event.x - knob.width / 2) / (width - knob.width))
    }
}
