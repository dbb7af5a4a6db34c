import QtQuick
import Casino.Ui

/// A collected suitcase on the cellar's floor.
Item {
    id: box

    required property int index
    required property point place
    property real size: 1
    property real swing: 0

    signal landed

    function fall() {
        drop.restart();
    }

    x: place.x
    y: place.y

    SkinableImage { x: -45 * box.size - 16 * box.swing; y: -13; width: 90 * box.size; height: 22 * box.size; address: "richspoils/shadow" }
    Glow { id: flash; x: -60; y: -90; width: 120; height: 120; opacity: 0 }
    SkinableImage {
        id: picture
        x: -width / 2
        y: -height + 4
        width: 78 * box.size
        height: 68 * box.size
        address: "richspoils/case " + box.index % 12
    }
    SequentialAnimation {
        id: drop

        NumberAnimation { target: picture; property: "y"; from: -430; to: 4 - picture.height; duration: 620; easing.type: Easing.InQuad }
        ScriptAction { script: box.landed() }
        NumberAnimation { target: flash; property: "opacity"; from: 1; to: 0; duration: 600 }
    }
}
