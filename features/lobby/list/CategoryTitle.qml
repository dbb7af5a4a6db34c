import QtQuick
import Casino.Ui

/// The name of a category, with its picture.
Item {
    id: title

    property string category

    implicitWidth: picture.width + 8 + label.implicitWidth
    implicitHeight: 30

    SkinableImage {
        id: picture
        address: title.category ? "lobby/category/" + title.category : ""
        width: 28
        height: 28
        anchors.verticalCenter: parent.verticalCenter
    }
    Headline {
        id: label
        x: picture.width + 8
        anchors.verticalCenter: parent.verticalCenter
        text: title.category ? Tr.text("lobby.category_" + title.category) : ""
        font.pixelSize: Theme.size.section
        wrapMode: Text.NoWrap
    }
}
