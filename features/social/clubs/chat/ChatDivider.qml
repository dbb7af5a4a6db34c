import QtQuick
import Casino.Ui

/// A new day, or the first message that the player hasn't seen.
Item {
    id: divider

    required property ChatRow line
    readonly property color tint: line.record.open ? Ink.done : Ink.quiet

    implicitHeight: 24

    Rectangle { width: (divider.width - label.width) / 2 - 14; height: 2; y: 11; color: divider.tint; opacity: 0.4 }
    Rectangle {
        x: divider.width - width
        width: (divider.width - label.width) / 2 - 14
        height: 2
        y: 11
        color: divider.tint
        opacity: 0.4
    }
    Label {
        id: label
        anchors.centerIn: parent
        text: divider.line.record.textKey ? Tr.text(divider.line.record.textKey) : divider.line.record.text
        color: divider.tint
        font.pixelSize: Theme.size.small
    }
}
