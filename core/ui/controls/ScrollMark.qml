import QtQuick
import Casino.Ui

/// Shows at the edge of a list that there is more than can be seen, and how much of it is in sight.
Rectangle {
    id: mark

    required property Flickable list

    parent: list // what is declared inside a list would move with its rows
    visible: list.visibleArea.heightRatio < 1
    x: list.width - width
    y: 12
        + (list.height - 24 - height) * Math.max(
            0,
            Math.min(1, list.visibleArea.yPosition / Math.max(0.001, 1 - list.visibleArea.heightRatio))
        )
    z: 1
    width: 5
    height: Math.max(Math.min(32, list.height / 3), (list.height - 24) * list.visibleArea.heightRatio)
    radius: width / 2
    color: Ink.quiet
    opacity: 0.5
}
