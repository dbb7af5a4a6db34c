import QtQuick
import Casino.Ui

/// Turns while something is on its way. What comes quickly is there before the ring.
ProgressRing {
    id: ring

    implicitWidth: 64
    implicitHeight: 64
    thickness: width * 0.12
    progress: 0.3

    RotationAnimation on rotation {
        from: 0
        to: 360
        duration: 900
        loops: Animation.Infinite
        running: ring.visible
    }
    SequentialAnimation on opacity {
        PropertyAction { value: 0 }
        PauseAnimation { duration: 150 }
        NumberAnimation { to: 1; duration: 150 }
    }
}
