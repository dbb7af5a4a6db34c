import QtQuick
import Casino.Ui

/// A count, or a word that draws the eye to a corner. Without text it isn't there.
Plate {
    id: badge

    enum Kind { Count, New, Best, Rank }

    property int kind: Badge.Count
    property string text
    property real size: Theme.size.badge

    visible: text !== ""
    look: ["badge", "badge new", "badge best", "badge rank"][kind]
    implicitHeight: Math.round(size * 1.62)
    implicitWidth: Math.max(implicitHeight, Math.ceil(label.implicitWidth + size * 1.05))

    Caption {
        id: label
        anchors.centerIn: parent
        anchors.verticalCenterOffset: badge.size * Theme.font.baseline
        text: badge.text
        color: Ink.main
        size: badge.size
    }
}
