import QtQuick
import Casino.Profile
import Casino.Ui

/// A price in jokers.
Plate {
    id: plate

    property alias text: amount.text

    look: "tray"
    implicitWidth: 94
    implicitHeight: 29

    SkinableImage {
        address: "icons/joker"
        x: -0.2 * plate.height
        y: x
        width: 1.25 * plate.height
        height: width
        rotation: -8
    }
    Caption {
        id: amount
        anchors.centerIn: parent
        anchors.horizontalCenterOffset: 0.36 * plate.height
        width: Math.min(implicitWidth, plate.width - 1.2 * plate.height)
        color: Ink.value
        size: 0.7 * plate.height
    }
}
