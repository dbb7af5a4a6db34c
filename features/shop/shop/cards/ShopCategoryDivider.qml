import QtQuick
import Casino.Shop
import Casino.Ui

/// Opens a section of the strip with its picture and its name.
Item {
    id: divider

    required property shopCardFace face

    Plate {
        look: "tray"
        anchors.fill: parent

        SkinableImage { x: -2; y: 10; width: parent.width + 4; height: width; address: divider.face.picture }
        Caption {
            anchors.centerIn: parent
            rotation: -90
            text: Theme.buttonText(divider.face.title)
            color: Ink.soft
            size: Theme.size.title
        }
    }
}
