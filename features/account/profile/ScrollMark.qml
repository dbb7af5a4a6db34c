import QtQuick
import Casino.Profile
import Casino.Ui

/// Shows beside a list how much of it is in sight.
Rectangle {
    required property Flickable list

    visible: list.visibleArea.heightRatio < 1
    y: 12 + (list.height - 24 - height) * Math.min(1, list.visibleArea.yPosition / Math.max(0.001, 1 - list.visibleArea.heightRatio))
    width: 5
    height: Math.max(32, (list.height - 24) * list.visibleArea.heightRatio)
    radius: width / 2
    color: Ink.quiet
    opacity: 0.5
}
