import QtQuick
import Casino.Ui

/// One key of the search's own keyboard.
TapPlate {
    id: key

    property string text
    property string glyph
    property string icon
    property string name: text

    signal clicked

    look: "card"
    onTapped: clicked()

    Accessible.role: Accessible.Button
    Accessible.name: name
    Accessible.onPressAction: key.click()

    Headline {
        anchors.centerIn: parent
        text: key.text
    }
    Glyph {
        name: key.glyph
        color: Ink.main
        anchors.centerIn: parent
        width: 28
        height: 28
    }
    SkinableImage {
        address: key.icon
        anchors.centerIn: parent
        width: 36
        height: 36
    }
}
