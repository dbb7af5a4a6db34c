import QtQuick
import Casino.Ui

/// The name of a category, with its picture.
Item {
    id: title

    property string category
    property alias color: label.color

    readonly property string art: category ? "lobby/category/" + category : ""
    readonly property real indent: picture.address ? picture.width + 8 : 0

    implicitWidth: indent + label.implicitWidth
    implicitHeight: 30

    SkinableImage {
        id: picture
        address: AssetManager.doesAddressableExist(title.art) ? title.art : "" // the backend may invent categories
        width: 28
        height: 28
        anchors.verticalCenter: parent.verticalCenter
    }
    Caption {
        id: label
        x: title.indent
        y: (title.height - height) / 2
        width: Math.min(implicitWidth, title.width - x)
        text: title.category ? Tr.named("lobby.category_" + title.category, title.category) : ""
        color: Ink.main
        size: Theme.size.section
    }
}
