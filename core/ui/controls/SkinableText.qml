import QtQuick
import Casino.Ui

/// A label in a font and colours of the art table, for the world of a feature. With a gradient it keeps to one line.
Label {
    id: label

    property string fontAddress: "fonts/main-regular"
    /// Without one, or with "Custom", it has the custom colour.
    property string colorAddress
    property color customColor: Ink.main
    /// Address of the colour of an edge around plain letters.
    property string materialAddress

    readonly property var colors: colorAddress && colorAddress !== "Custom" ? AssetManager.colors(colorAddress) : []
    readonly property bool hasGradient: colors.length > 1
    readonly property bool hasEdge: !hasGradient && materialAddress !== "" && materialAddress !== "Default"

    font.family: AssetManager.font(fontAddress) || Theme.font.text
    color: hasGradient ? "transparent" : colors[0] ?? customColor
    wrapMode: hasGradient ? Text.NoWrap : Text.Wrap
    style: hasEdge ? Text.Outline : Text.Normal
    styleColor: hasEdge ? AssetManager.color(materialAddress) : "transparent"

    Caption {
        x: (label.width - width) * (
            label.horizontalAlignment === Text.AlignHCenter ? 0.5 : label.horizontalAlignment === Text.AlignRight ? 1 : 0
        )
        width: Math.min(implicitWidth, label.width)
        height: label.height
        text: label.hasGradient ? label.text : ""
        gradient: label.colors
        family: label.font.family
        size: label.font.pixelSize
    }
}
