import QtQuick
import Casino.Ui

/// Beams of light behind a win, turning slowly.
Beams {
    id: rays

    RotationAnimation on rotation {
        from: 0
        to: 360
        duration: Theme.motion.rays
        loops: Animation.Infinite
        running: rays.visible
    }
}
