import QtQuick
import Casino.Ui

/// Flashes when a beetle comes near.
SkinableImage {
    id: peg

    function flash() {
        fade.restart();
    }

    address: "zudezuziv/peg"

    SkinableImage { id: light; anchors.centerIn: parent; address: "zudezuziv/peg lit"; opacity: 0; visible: opacity > 0 }
    NumberAnimation {
        id: fade
        target: light
        property: "opacity"
        from: 1
        to: 0
        duration: 450
        easing.type: Easing.OutQuad
    }
}
