import QtQuick
import Casino.Ui

/// Nothing here yet: what there is to gain, and the one button that ends the emptiness.
Item {
    id: empty

    property string icon: "common/empty"
    property string title
    property string text
    property string action

    signal clicked

    implicitWidth: 560
    implicitHeight: column.height

    Column {
        id: column
        anchors.centerIn: parent
        width: empty.width
        spacing: 12

        SkinableImage {
            anchors.horizontalCenter: parent.horizontalCenter
            address: empty.icon
            width: 160
            height: 160

            Glow {
                z: -1
                anchors.centerIn: parent
                width: 360
                height: 300
                opacity: 0.5
            }
        }
        Headline {
            width: parent.width
            text: empty.title
            font.pixelSize: Theme.size.amount
            horizontalAlignment: Text.AlignHCenter
        }
        Label {
            width: parent.width
            text: empty.text
            color: Ink.soft
            horizontalAlignment: Text.AlignHCenter
        }
        Item { width: 1; height: 4 }
        DefaultButton {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: text !== ""
            kind: DefaultButton.Primary
            text: empty.action
            width: Math.max(implicitWidth, 280)
            height: 68
            onClicked: empty.clicked()
        }
    }
}
