import QtQuick
import Casino.Ui

/// Shows the rest of a category, or hides it again.
TapPlate {
    id: toggle

    property bool open: false
    property bool sideways: true

    signal clicked

    look: "card"
    onTapped: clicked()

    Accessible.role: Accessible.Button
    Accessible.name: label.text
    Accessible.onPressAction: toggle.tapped()

    Glyph {
        id: arrow
        name: toggle.sideways ? (toggle.open ? "back" : "next") : toggle.open ? "up" : "down"
        color: Ink.main
        width: 30
        height: 30
        x: toggle.sideways ? (parent.width - width) / 2 : label.x - width - 10
        y: toggle.sideways ? parent.height / 2 - height - 2 : (parent.height - height) / 2
    }
    Label {
        id: label
        text: Tr.text(toggle.open ? "div.button_showless" : "div.button_showmore")
        font.pixelSize: Theme.size.small
        x: toggle.sideways ? 6 : (parent.width - implicitWidth) / 2 + 20
        y: toggle.sideways ? parent.height / 2 + 6 : (parent.height - height) / 2
        width: toggle.sideways ? parent.width - 12 : implicitWidth
        horizontalAlignment: Text.AlignHCenter
    }
}
