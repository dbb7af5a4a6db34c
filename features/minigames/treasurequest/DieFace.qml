import QtQuick
import Casino.Ui

/// A die that shows a number, or a gift for 0.
SkinableImage {
    id: die

    property int value: 0

    width: 100
    height: 100
    address: "treasurequest/die " + (value > 6 ? "blank" : value)

    Caption {
        visible: die.value > 6
        x: 14
        y: 16
        width: 66
        height: 66
        text: die.value
        size: 48
        color: "#3A1296"
    }
}
