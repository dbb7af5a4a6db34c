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
            Headline {
                x: 10
                y: parent.height * 0.45
                width: parent.width - 2 * x
                height: parent.height * 0.4
                text: name.info.title
                color: Theme.inkOn("well").value
                font.pixelSize: Theme.size.amount
                horizontalAlignment: Text.AlignHCenter
                verticalAlignment: Text.AlignVCenter
                wrapMode: Text.WordWrap
                fontSizeMode: Text.Fit
            }
        }
    }
}
