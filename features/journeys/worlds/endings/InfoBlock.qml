import QtQuick
import Casino.Ui

/// One counter of the score, pressed into the sheet, with a tick when there is no more to get.
Item {
    id: block

    property string picture
    property string label
    property int current: 0
    property int max: 0
    readonly property bool done: current >= max
    readonly property color ink: AssetManager.color("journeyworlds/palette/parchmentInk")

    width: 250
    height: 104

    SkinableImage { anchors.fill: parent; address: "journeyworlds/endings/well" }
    SkinableImage { address: block.picture; x: 14; y: 16; width: 72; height: 72 }
    Headline {
        x: 96
        y: 14
        width: parent.width - x - 10
        height: 46
        font.pixelSize: 38
        color: block.done ? AssetManager.color("journeyworlds/palette/parchmentDone") : block.ink
        text: block.current + " / " + block.max
        wrapMode: Text.NoWrap
        minimumPixelSize: 20
        verticalAlignment: Text.AlignVCenter
    }
    Label { x: 96; y: 62; width: parent.width - x - 10; color: block.ink; text: block.label }
    Tick { visible: block.done; x: parent.width - 26; y: -10; width: 36; height: 36 }
}
