import QtQuick
import Casino.Ui

/// Whether somebody seems to look. What moves by itself in the lobby rests without, so that a quiet one draws nothing.
Item {
    id: attention

    /// For half a minute after the last touch, or after it came into sight.
    readonly property bool paid: visible && span.running

    onVisibleChanged: if (visible) span.restart()

    Timer { id: span; interval: 30000; running: true }
    Connections {
        target: Stage
        function onTouched() {
            span.restart();
        }
    }
}
