import QtQuick
import Casino.Ui

/// Prizes side by side in the middle of a screen. More than fit stand smaller.
Row {
    id: row

    anchors.horizontalCenter: parent.horizontalCenter
    height: 196
    spacing: Theme.space.card
    transform: Scale {
        origin.x: row.width / 2
        origin.y: row.height / 2
        xScale: Math.min(1, (row.parent.width - 2 * Theme.space.edge) / Math.max(1, row.width))
        yScale: xScale
    }
}
