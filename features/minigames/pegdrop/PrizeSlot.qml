import QtQuick
import Casino.PegDrop
import Casino.Ui

/// What a slot pays: the more, the warmer. It jumps when a beetle falls in.
Item {
    id: slot

    required property pegPrize record
    /// Of its usual width.
    property real room: 1
    property bool hit: false
    readonly property int heat: record.share > 0.8 ? 4 : record.share > 0.36 ? 3 : record.share > 0.16 ? 2 : record.share > 0.06 ? 1 : 0

    function jump() {
        hit = true;
        leap.restart();
    }

    width: 66
    height: 72
    transform: Scale { origin.x: 33; xScale: slot.room }

    SkinableImage { visible: !slot.hit; address: "zudezuziv/slot " + slot.heat }
    SkinableImage {
        visible: slot.hit
        x: -37
        y: -42
        address: "zudezuziv/slot hit"
        transform: Scale { origin.x: 70; xScale: 0.84 } // its neighbour may be lit, too
    }
    Caption {
        x: slot.hit ? 2 : 3
        y: slot.hit ? -12 : 0
        width: slot.hit ? 62 : 60
        height: 66
        text: slot.record.text
        size: slot.hit ? 28 : 22
        color: AssetManager.palette("zudezuziv")[slot.hit || slot.heat > 2 ? "dark" : "light"]
    }
    SequentialAnimation {
        id: leap
        NumberAnimation { target: slot; property: "scale"; to: 1.35; duration: 120; easing.type: Easing.OutQuad }
        NumberAnimation { target: slot; property: "scale"; to: 1; duration: 500; easing.type: Easing.OutBounce }
    }
}
