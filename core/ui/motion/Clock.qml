import QtQuick

/// Ticks at intervals that vary a little, so that things side by side don't move as one. All times are in seconds.
Timer {
    id: clock

    property real initialDelay: 0
    property real delay: 1
    /// Half of it is added or taken away at most.
    property real fluctuation: 0

    function wind(wait: real) {
        interval = 1000 * (wait + delay + fluctuation * (Math.random() - 0.5));
    }

    repeat: true
    onRunningChanged: if (running) wind(initialDelay)
    onTriggered: wind(0)
    Component.onCompleted: wind(initialDelay)
}
