import QtQuick
import Casino.Ui

/// So many jokers.
Plate {
    id: price

    property int amount: 0

    look: "well"
    implicitWidth: number.implicitWidth + 58
    implicitHeight: 38

    SkinableImage { x: 10; y: 5; width: 28; height: 28; address: "icons/joker" }
    Caption {
        id: number
        x: 44
        anchors.verticalCenter: parent.verticalCenter
        text: price.amount
        size: 23
        family: Theme.font.display
        color: Ink.value
    }
}
