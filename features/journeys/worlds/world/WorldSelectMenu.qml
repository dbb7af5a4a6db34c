pragma ComponentBehavior: Bound

import QtQuick
import Casino.JourneyWorlds

/// The cards of all worlds. The one in the middle is the largest, and the sea shows its island.
ListView {
    id: menu

    property var worlds: []
    property string focusedWorld
    readonly property real reach: 284
    /// Only the player's own swipes move the sea.
    property bool swiped: false

    signal focused(string slug)
    signal selected(string slug)

    function focusCard(instant: bool) {
        const index = worlds.findIndex(world => world.worldSlug === focusedWorld);
        if (index < 0 || index === currentIndex && !instant)
            return;
        highlightMoveDuration = instant ? 0 : 500;
        currentIndex = index;
        highlightMoveDuration = 500;
    }

    objectName: "world cards"
    orientation: ListView.Horizontal
    height: 232
    snapMode: ListView.SnapOneItem
    highlightRangeMode: ListView.StrictlyEnforceRange
    preferredHighlightBegin: (width - reach) / 2
    preferredHighlightEnd: (width + reach) / 2
    model: worlds.length
    reuseItems: false
    cacheBuffer: 4000
    onDraggingChanged: if (dragging) swiped = true
    onCurrentIndexChanged: if (swiped && worlds[currentIndex]) focused(worlds[currentIndex].worldSlug)
    onFocusedWorldChanged: focusCard(false)
    onCountChanged: focusCard(true)

    delegate: Item {
        id: place

        required property int index
        readonly property real distance: Math.abs(x + width / 2 - menu.contentX - menu.width / 2) / menu.reach

        width: menu.reach
        height: menu.height

        WorldCard {
            world: menu.worlds[place.index]
            previousWorld: menu.worlds[place.index - 1]?.worldName ?? ""
            anchors.centerIn: parent
            scale: 1 - 0.1 * Math.min(1.5, place.distance)
            onSelected: menu.selected(world.worldSlug)
        }
    }
}
