import QtQuick
import Casino.Ui

/// How many there are, beside a small picture of them.
Plate {
    id: counter

    property string picture
    property string text
    property string name

    look: "pill plain"
    width: label.x + label.width + 12
    height: 32

    Accessible.role: Accessible.StaticText
    Accessible.name: name + ": " + text

    SkinableImage { x: 8; y: 3; width: 28; height: 26; address: counter.picture }
    Caption {
        id: label
        x: 40
        height: 32
        text: counter.text
        size: Theme.size.text
        family: Theme.font.display
        color: Ink.main
    }
}
