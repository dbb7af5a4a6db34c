import QtQuick
import Casino.Ui

/// The name of a category, with its picture.
Item {
    id: title

    property string category
    property alias color: label.color

    implicitWidth: picture.width + 8 + label.implicitWidth
    implicitHeight: 30

    SkinableImage {
        id: picture
        address: title.category ? "lobby/category/" + title.category : ""
        width: 28
        height: 28
        anchors.verticalCenter: parent.verticalCenter
    }
    Caption {
        id: label
        x: picture.width + 8
        y: (title.height - height) / 2
        width: Math.min(implicitWidth, title.width - x)
        text: title.category ? Tr.text("lobby.category_" + title.category) : ""
        color: Ink.main
        size: Theme.size.section
    }
}
