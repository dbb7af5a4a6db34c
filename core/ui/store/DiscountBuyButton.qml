import QtQuick
import Casino.Ui

/// A buy button with the former price struck out above it. Leave a line of small text free there.
BuyButton {
    id: button

    property alias wasTier: former.tier
    /// Stands beside the former price: "+40 %".
    property string gain

    StorePrice { id: former }
    Row {
        // Its colours are those of what lies around the button.
        readonly property Item ground: button.parent

        anchors.horizontalCenter: parent.horizontalCenter
        y: -height - 5
        spacing: 10
        visible: button.showsPrice && button.price !== ""

        Label {
            visible: text !== ""
            text: former.text
            color: parent.ground?.Ink.quiet ?? "transparent"
            font.pixelSize: Theme.size.small
            font.strikeout: true
        }
        Label {
            visible: text !== ""
            text: button.gain
            color: parent.ground?.Ink.done ?? "transparent"
            font.pixelSize: Theme.size.small
        }
    }
}
