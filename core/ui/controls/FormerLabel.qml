import QtQuick
import Casino.Ui

/// What something gave or cost before, struck out. The font's own line is so thin that it can fall between two rows of
/// pixels.
Label {
    id: label

    Rectangle {
        x: label.horizontalAlignment === Text.AlignHCenter ? (label.width - width) / 2 : 0
        y: (label.height - height) / 2
        width: label.contentWidth
        height: 2
        color: label.color
    }
}
