import QtQuick
import Casino.Ui

/// Shows the rest of a category in a list that scrolls down, or hides it again.
TapPlate {
    id: toggle

    property bool open: false
    /// So many games.
    property int more: 0

    signal clicked

    look: "pill"
    implicitWidth: label.implicitWidth + 66
    implicitHeight: 36
    onTapped: clicked()

    Accessible.role: Accessible.Button
    Accessible.name: label.text
    Accessible.onPressAction: toggle.click()

    Caption {
        id: label
        text: toggle.open ? Tr.text("div.button_showless") : Tr.text("div.button_showmore") + "  +" + toggle.more
        color: Ink.value
        size: Theme.size.text
        x: 20
        y: (parent.height - height) / 2
    }
    Glyph {
        name: toggle.open ? "up" : "down"
        color: Ink.value
        x: parent.width - width - 16
        anchors.verticalCenter: parent.verticalCenter
        width: 18
        height: 18
    }
}
