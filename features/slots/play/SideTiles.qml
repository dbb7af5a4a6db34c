import QtQuick
import Casino.Ui

/// What goes on beside the game, at the left or at the right edge, or in a row below it.
TeaserList {
    id: tiles

    property bool atRight: false
    property bool inView: false
    readonly property bool lying: orientation === ListView.Horizontal
    property rect below

    readonly property real hidden: -width - Stage.notch - 20
    readonly property real place: inView ? Stage.notch + 12 : hidden

    x: atRight ? parent.width - slot.width - place : place
    y: lying ? below.y : Theme.measure.topBar + 16
    width: lying ? below.width : slot.width + 12 // with the badges at their corners
    height: lying ? below.height : Math.min(contentHeight, parent.height - y - 12)
    slot: Qt.size(100, 140)
    spacing: 12
    rightMargin: lying ? 12 : 0
    // Scrolled tiles would lie under the top bar; a row ends with the screen, where nothing cuts its badges.
    clip: lying ? !inView : !atYBeginning

    // What comes first now is meant to be seen.
    Timer { id: arranged; interval: 0; onTriggered: tiles.positionViewAtBeginning() }
    Connections {
        target: tiles.model
        function onRowsInserted(parent: var, first: int) {
            if (first === 0)
                arranged.restart();
        }
        function onRowsMoved(parent: var, start: int, end: int, destination: var, row: int) {
            if (row === 0)
                arranged.restart();
        }
    }
    Behavior on x { NumberAnimation { duration: BaseScenes.barTime; easing.type: Easing.OutCubic } }
}
