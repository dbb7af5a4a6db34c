import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// All doors side by side. Whatever moves it, it comes to rest with one in the middle.
ListView {
    id: list

    /// From one door to the next.
    required property real step
    /// The list stays at its door, as during a close-up.
    property bool still: false
    readonly property real rest: currentItem ? currentItem.x - (width - step) / 2 : contentX

    /// A door stands in the middle, and nothing moves it.
    readonly property bool isResting: !moving && Math.abs(contentX - rest) < 1

    /// The door that waits for the player, and where the list last went to show it.
    readonly property int first: DailyBonusCalendar.firstRow
    property int shownFirst: -1

    function showFirst(atOnce: bool) {
        shownFirst = first;
        currentIndex = first;
        if (atOnce)
            positionViewAtIndex(currentIndex, ListView.Center);
    }

    // The doors of a new day arrive a moment after the screen: it moves on, unless the player has.
    onFirstChanged: {
        if (currentIndex === shownFirst && !still && DailyBonusCalendar.heldDay < 0)
            showFirst(false);
    }

    interactive: !still
    orientation: ListView.Horizontal
    model: RecordModel { records: DailyBonusCalendar.doors; key: "day" }
    preferredHighlightBegin: (width - step) / 2
    preferredHighlightEnd: (width + step) / 2
    highlightRangeMode: ListView.StrictlyEnforceRange
    highlightMoveDuration: 2 * Theme.motion.screen
    highlightMoveVelocity: -1
    snapMode: ListView.SnapToItem
    cacheBuffer: step / 2
    flickDeceleration: 2600
    maximumFlickVelocity: 5200
    opacity: 0
    Accessible.role: Accessible.List

    Component.onCompleted: {
        showFirst(true);
        entry.start();
    }
    onWidthChanged: if (count > 0) positionViewAtIndex(currentIndex, ListView.Center)

    SequentialAnimation {
        id: entry
        PauseAnimation { duration: 100 }
        NumberAnimation { target: list; property: "opacity"; to: 1; duration: 400 }
    }
    // A notch is a door, and the list settles by itself.
    WheelHandler {
        property real turned: 0

        acceptedDevices: PointerDevice.Mouse | PointerDevice.TouchPad
        orientation: Qt.Vertical
        enabled: !list.still
        onWheel: event => {
            turned += event.angleDelta.y || event.angleDelta.x;
            while (Math.abs(turned) >= 120) {
                turned > 0 ? list.decrementCurrentIndex() : list.incrementCurrentIndex();
                turned -= Math.sign(turned) * 120;
            }
        }
    }
}
