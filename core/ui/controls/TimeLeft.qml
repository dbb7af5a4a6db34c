import QtQuick
import Casino.Ui

/// A countdown on its own ground. The text comes ready: one clock drives all of them.
Plate {
    id: time

    property string text
    /// The last minute, or nothing left to wait for.
    property bool urgent: false
    property bool done: false
    property real size: Theme.size.least

    look: done ? "pill done" : urgent ? "pill value" : "pill"
    implicitHeight: Math.round(size * 1.9)
    implicitWidth: Math.ceil(wanted + size * 1.5)

    readonly property real gap: done ? 0 : size * 0.4
    readonly property real wanted: clock.width + gap + label.implicitWidth
    /// Long words shrink into a width that was given.
    readonly property real room: Math.min(label.implicitWidth, width - clock.width - gap - size * 0.8)

    Glyph {
        id: clock
        name: time.done ? "" : "clock"
        color: label.color
        thickness: 0.13
        width: time.done ? 0 : time.size * 1.05
        height: width
        x: (time.width - width - time.gap - time.room) / 2
        anchors.verticalCenter: parent.verticalCenter
    }
    Caption {
        id: label
        x: clock.x + clock.width + time.gap
        width: time.room
        anchors.verticalCenter: parent.verticalCenter
        text: time.text
        color: Ink.main
        family: Theme.font.text
        size: time.size
    }
}
