import QtQuick
import Casino.Ui

/// One counter of the score, with a tick when there is no more to get.
Item {
    id: block

    property string picture
    property string label
    property int current: 0
    property int max: 0
    readonly property color ink: AssetManager.color("journeyworlds/palette/parchmentInk")

    width: 290
    height: 104

    Rectangle { anchors.fill: parent; radius: 18; color: Qt.alpha(block.ink, 0.1) }
    SkinableImage { address: block.picture; x: 12; y: 18; width: 68; height: 68 }
    Headline { x: 92; y: 14; width: 186; font.pixelSize: 34; color: block.ink; text: block.current + " / " + block.max }
    Label { x: 92; y: 60; width: 186; color: block.ink; text: block.label }
    Tick { visible: block.current >= block.max; x: 258; y: -8; width: 38; height: 38 }
}
