import QtQuick
import Casino.Ui

/// Headlines and amounts.
Label {
    font.family: Theme.font.display
    font.pixelSize: Theme.size.title
}
