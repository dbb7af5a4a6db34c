import QtQuick
import Casino.Ui

/// One of the things to find in a chapter, and how many there are.
Well {
    id: trait

    required property string picture
    required property string label
    required property int collected
    required property int total
    property bool isValue: false
    readonly property bool complete: total > 0 && collected === total

    visible: total > 0
    look: "tray"
    width: 141
    height: 74

    SkinableImage { address: trait.picture; x: 5; y: 16; width: 42; height: 42 }
    Caption {
        x: 50
        y: 11
        width: Math.min(implicitWidth, 86)
        height: 30
        text: trait.collected + "/" + trait.total
        size: 25
        color: trait.complete ? Ink.done : trait.isValue ? Ink.value : Ink.main
    }
    Label {
        x: 50
        y: 41
        width: 88
        text: trait.label
        font.pixelSize: 15
        color: Ink.quiet
        wrapMode: Text.NoWrap
    }
    Tick { visible: trait.complete; width: 26; height: 26; x: trait.width - 22; y: -5 }
}
