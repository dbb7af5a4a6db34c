import QtQuick
import Casino.Ui

/// Done.
Plate {
    look: "tick"
    implicitWidth: 32
    implicitHeight: 32

    Glyph {
        name: "tick"
        color: Ink.main
        anchors.centerIn: parent
        width: parent.width * 0.62
        height: width
        thickness: 0.2
    }
}
