import QtQuick
import Casino.Ui

/// What goes on beside the game, at the left or at the right edge.
TeaserList {
    id: tiles

    property bool atRight: false
    property bool inView: false

    readonly property real hidden: -width - Stage.notch - 20
    readonly property real place: inView ? Stage.notch + 12 : hidden

    x: atRight ? parent.width - slot.width - place : place
    y: Theme.measure.topBar + 16
    width: slot.width + 12 // with the badges at their corners
    height: Math.min(contentHeight, parent.height - y - 12)
    slot: Qt.size(100, 140)
    spacing: 12
    clip: !atYBeginning // else scrolled tiles would lie under the top bar

    Behavior on x { NumberAnimation { duration: BaseScenes.barTime; easing.type: Easing.OutCubic } }
}
