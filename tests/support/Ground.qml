import QtQuick
import Casino.Ui

/// What exhibits stand on.
Scenery {
    view: Scenery.Room
    anchors.fill: parent
    z: -1
}
