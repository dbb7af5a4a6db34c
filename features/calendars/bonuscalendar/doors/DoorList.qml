import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// All doors side by side. Whatever moves it, it comes to rest with one in the middle.
ListView {
    id: list

    /// From one door to the next.
    required property real step
    /// How far it may be dragged, as during a close-up; 0: as far as there are doors.
    property real dragLimit: 0
    readonly property var current: currentItem
    readonly property real rest: originX + currentIndex * step - (width - step) / 2

    function showFirst(atOnce: bool) {
        if (atOnce) {
            currentIndex = DailyBonusCalendar.firstRow;
            positionViewAtIndex(currentIndex, ListView.Center);
        } else {
            currentIndex = DailyBonusCalendar.firstRow;
        }
    }

    function letGo() {
        interactive = true;
    }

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
    onContentXChanged: {
        if (dragLimit > 0 && dragging && Math.abs(contentX - rest) > dragLimit) {
            interactive = false; // the finger loses it
            back.restart();
        }
    }

    SequentialAnimation {
        id: entry
        PauseAnimation { duration: 100 }
        NumberAnimation { target: list; property: "opacity"; to: 1; duration: 400 }
    }
    SequentialAnimation {
        id: back
        PauseAnimation { duration: 200 }
        NumberAnimation { target: list; property: "contentX"; to: list.rest; duration: 300; easing.type: Easing.OutQuad }
        ScriptAction { script: list.letGo() }
    }
    // A notch is a door, and the list settles by itself.
    WheelHandler {
        property real turned: 0

        acceptedDevices: PointerDevice.Mouse | PointerDevice.TouchPad
        orientation: Qt.Vertical
        enabled: list.dragLimit === 0
        onWheel: event => {
            turned += event.angleDelta.y || event.angleDelta.x;
            while (Math.abs(turned) >= 120) {
                turned > 0 ? list.decrementCurrentIndex() : list.incrementCurrentIndex();
                turned -= Math.sign(turned) * 120;
            }
        }
    }
}
