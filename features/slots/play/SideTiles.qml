import QtQuick
import Casino.Ui

/// What goes on beside the game, at the left or at the right edge.
TeaserList {
    id: tiles

    property bool atRight: false
    property bool inView: false

    readonly property real hidden: -width - Stage.notch - 20
    readonly property real place: inView ? Stage.notch + 12 : hidden

    x: atRight ? parent.width - width - place : place
    y: Theme.measure.topBar + 16
    width: slot.width
    height: Math.min(contentHeight, parent.height - y - 12)
    slot: Qt.size(100, 140)
    spacing: 12

    Behavior on x { NumberAnimation { duration: BaseScenes.barTime; easing.type: Easing.OutCubic } }
}
