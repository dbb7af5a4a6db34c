import QtQuick
import Casino.Ui

/// Whether somebody seems to look. What moves by itself in the lobby rests without, so that a quiet one draws nothing.
Item {
    id: attention

    /// For half a minute after the last touch, or after it came into sight.
    readonly property bool paid: visible && !tired
    property bool tired: false

    function wake() {
        tired = false;
        span.restart();
    }

    onVisibleChanged: if (visible) wake()

    Timer { id: span; interval: 30000; running: true; onTriggered: attention.tired = true }
    Connections {
        target: Stage
        function onTouched() {
            attention.wake();
        }
    }
}
