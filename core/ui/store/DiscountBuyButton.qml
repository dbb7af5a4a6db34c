import QtQuick
import Casino.Ui

/// A buy button with the former price struck out above it. Leave a line of small text free there.
BuyButton {
    id: button

    property alias wasTier: former.tier
    /// Stands beside the former price: "+40 %".
    property string gain
    /// How far they stand above the button.
    property real lift: 5

    StorePrice { id: former }
    Row {
        objectName: "beside the plate"
        anchors.horizontalCenter: parent.horizontalCenter
        y: -height - button.lift
        spacing: 10
        visible: button.showsPrice && button.price !== ""

        FormerLabel {
            visible: text !== ""
            text: former.text
            color: button.parent ? button.parent.Ink.quiet : "transparent" // of what lies around the button
            font.pixelSize: Theme.size.small
        }
        Label {
            visible: text !== ""
            text: button.gain
            color: button.parent ? button.parent.Ink.done : "transparent"
            font.pixelSize: Theme.size.small
        }
    }
}
