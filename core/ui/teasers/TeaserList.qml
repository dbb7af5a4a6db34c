pragma ComponentBehavior: Bound

import QtQuick
import Casino.Ui

/// All teasers of one type, each with its own tile, in the order that the backend and the house give them.
///
///     TeaserList { type: TeaserType.Lobby; orientation: ListView.Horizontal; slot: Qt.size(300, 100) }
ListView {
    id: list

    property alias type: teasers.type
    /// For layouts: reading the view's own count can make it lay itself out.
    readonly property alias teaserCount: teasers.count
    /// The room of a tile.
    property size slot: Qt.size(300, 100)

    /// After the tile has done its own part.
    signal teaserClicked(TeaserView tile)

    model: TeaserListModel { id: teasers }
    spacing: Theme.space.tile
    boundsBehavior: Flickable.StopAtBounds
    implicitWidth: orientation === ListView.Horizontal ? contentWidth : slot.width
    implicitHeight: orientation === ListView.Horizontal ? slot.height : contentHeight
    interactive: contentWidth > width + 1 || contentHeight > height + 1

    // A tile that is on its way ends where it was sent, whatever the slots' width is by then: all are placed anew.
    onSlotChanged: resized.restart()
    Timer {
        id: resized
        interval: 2 * Theme.motion.screen
        onTriggered: {
            const spacing = list.spacing;
            list.spacing = spacing + 1;
            list.spacing = spacing;
            stop(); // slots may follow the spacing
        }
    }

    // When tiles change places under a finger that is on its way, the neighbour would open: such a tap does nothing.
    Timer { id: shifted; interval: 600 }
    MouseArea { parent: list; anchors.fill: parent; z: 1; visible: shifted.running }
    Connections {
        target: teasers
        function onRowsInserted(parent: var, first: int, last: int) {
            if (last + 1 < teasers.rowCount())
                shifted.restart();
        }
        function onRowsRemoved(parent: var, first: int) {
            if (first < teasers.rowCount())
                shifted.restart();
        }
        function onRowsMoved() {
            shifted.restart();
        }
    }

    delegate: Item {
        id: place

        required property var teaser
        required property url tile
        required property int index

        width: list.slot.width
        height: list.slot.height

        Plate {
            look: "card"
            anchors.fill: parent
            opacity: 0.4
            visible: loader.status === Loader.Loading
        }
        Loader {
            id: loader
            anchors.fill: parent
            asynchronous: true
            onStatusChanged: if (status === Loader.Error) teasers.drop(place.index)
            Component.onCompleted: setSource(place.tile, {teaser: place.teaser})
        }
        Binding {
            target: loader.item
            when: loader.status === Loader.Ready
            property: "teaser"
            value: place.teaser
        }
        Connections {
            target: loader.item as TeaserView
            function onTapped() {
                list.teaserClicked(loader.item as TeaserView);
            }
        }
    }
    add: Transition {
        NumberAnimation { property: "opacity"; from: 0; to: 1; duration: Theme.motion.screen }
        NumberAnimation {
            property: "scale"
            from: Theme.motion.popupFrom
            to: 1
            duration: Theme.motion.popupIn
            easing.type: Easing.OutBack
        }
    }
    move: Transition { NumberAnimation { properties: "opacity,scale"; to: 1; duration: Theme.motion.screen } }
    displaced: Transition {
        // The next tile may come while one is still coming in: then this takes its entry along.
        NumberAnimation { properties: "opacity,scale"; to: 1; duration: Theme.motion.screen }
        NumberAnimation { properties: "x,y"; duration: Theme.motion.screen; easing.type: Easing.OutCubic }
    }
}
