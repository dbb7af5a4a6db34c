import QtQuick
import Casino.Ui

/// One sentence on a dark plate, which can be read on every sky.
Rectangle {
    id: note

    property string text
    property real maximumWidth: 900
    readonly property var colors: AssetManager.palette("daily")

    width: Math.min(maximumWidth, Math.ceil(whole.implicitWidth) + 52)
    height: Math.max(42, label.height + 10)
    radius: 21
    color: note.colors.plate

    Label { id: whole; visible: false; text: Markup.plain(note.text); wrapMode: Text.NoWrap; font.pixelSize: Theme.size.tile }
    Label {
        id: label
        anchors.centerIn: parent
        width: note.width - 40
        text: note.text
        color: note.colors.light
        font.pixelSize: Theme.size.tile
        horizontalAlignment: Text.AlignHCenter
    }
}
