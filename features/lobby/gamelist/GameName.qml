pragma ComponentBehavior: Bound

import QtQuick
import Casino.GameList
import Casino.Ui

/// Stands in for art that can't be had: the player still knows which game it is.
Item {
    id: name

    required property gameIconInfo info
    property bool shown: false

    anchors.fill: parent

    Repeater {
        model: name.shown ? 1 : 0

        Item {
            anchors.fill: parent

            RemoteImage {
                anchors.fill: parent
                url: name.info.preview
                fills: true
                radius: Theme.radius.tile
            }
            Plate {
                look: "game name"
                anchors.fill: parent
            }
            Lettering {
                x: 12
                y: parent.height * (parent.width > parent.height ? 0.42 : 0.62) - height / 2
                width: parent.width - 2 * x
                text: name.info.title.toUpperCase().replace(" ", "\n")
                look: "gold"
                size: Math.min(parent.width, parent.height) * 0.22
                arc: 0
            }
        }
    }
}
