import QtQuick
import Casino.Ui

/// A fact about a club: a small picture and a word.
Plate {
    id: trait

    property alias icon: picture.address
    property alias text: word.text

    look: "pill plain"
    implicitWidth: 112
    implicitHeight: 30

    Row {
        anchors.centerIn: parent
        spacing: 5

        SkinableImage { id: picture; width: 20; height: 20; anchors.verticalCenter: parent.verticalCenter }
        Caption {
            id: word
            width: Math.min(implicitWidth, trait.width - 42)
            height: trait.height
            color: Ink.main
            family: Theme.font.text
            size: Theme.size.small
        }
    }
}
