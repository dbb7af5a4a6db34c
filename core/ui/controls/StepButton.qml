import QtQuick
import Casino.Ui

/// One step a tap. Held, it goes on faster and faster, until it is let go, disabled or hidden.
IconButton {
    id: button

    signal stepped

    holdThreshold: 0.3
    onClicked: stepped()
    onHoldDown: {
        next.interval = 300;
        next.restart();
        stepped();
    }
    onReleased: next.stop()
    onCanceled: next.stop()
    onDisabledChanged: next.stop()
    onHiddenChanged: next.stop()

    Timer {
        id: next
        onTriggered: {
            interval = Math.max(10, interval * 0.9);
            restart();
            button.stepped();
        }
    }
}
