import QtQuick
import Casino.Ui

/// Rays and confetti behind a good moment.
Item {
    Rays { anchors.centerIn: parent; anchors.verticalCenterOffset: -100; width: 1500; height: 1500 }
    Confetti {
        anchors.fill: parent

        NumberAnimation on scale { from: 0.5; to: 1; duration: 700; easing.type: Easing.OutCubic }
    }
}
