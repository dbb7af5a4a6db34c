import QtQuick
import Casino.Ui

/// Stands in for art that can't be had: the player still knows which game it is.
Item {
    property alias text: name.text

    Headline {
        id: name
        anchors.fill: parent
        anchors.margins: 12
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
        wrapMode: Text.WordWrap
        fontSizeMode: Text.Fit
    }
}
