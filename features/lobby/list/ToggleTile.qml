import QtQuick
import Casino.Ui

/// Shows the rest of a category, or hides it again.
TapPlate {
    id: toggle

    property bool open: false
    /// So many games.
    property int more: 0
    property bool sideways: true

    signal clicked

    look: "tray"
    onTapped: clicked()

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text(toggle.open ? "div.button_showless" : "div.button_showmore")
    Accessible.onPressAction: toggle.click()

    Caption {
        id: count
        text: toggle.open ? "" : "+" + toggle.more
        color: Ink.value
        size: Theme.size.section
        x: toggle.sideways ? (parent.width - width) / 2 : parent.width / 2 - width - 8
        y: toggle.sideways ? parent.height / 2 - 62 : (parent.height - height) / 2
    }
    Plate {
        id: knob
        look: "icon"
        width: 48
        height: 48
        x: toggle.sideways || toggle.open ? (parent.width - width) / 2 : parent.width / 2 + 8
        y: toggle.sideways ? parent.height / 2 - 24 : (parent.height - height) / 2

        Glyph {
            name: toggle.sideways ? (toggle.open ? "back" : "next") : toggle.open ? "up" : "down"
            color: Ink.main
            anchors.centerIn: parent
            width: 24
            height: 24
        }
    }
}
