import QtQuick
import Casino.Ui

/// A ball of its column's colour.
SkinableImage {
    id: ball

    property int number
    /// From 0 to 4.
    property int hue

    width: 58
    height: width
    address: "blitzbingo/ball " + hue

    Caption {
        anchors.fill: parent
        text: ball.number
        size: Math.round(ball.width * 0.42)
        color: AssetManager.color("blitzbingo/palette/number")
    }
}
