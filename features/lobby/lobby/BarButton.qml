import QtQuick
import Casino.Ui

/// One place in the bottom bar: a picture with a word below.
TapPlate {
    id: button

    property string text
    property string icon
    property string badge
    property bool chosen: false

    signal clicked

    width: 132
    height: parent?.height ?? 0
    onTapped: clicked()

    Accessible.role: Accessible.Button
    Accessible.name: text
    Accessible.onPressAction: button.click()

    Plate {
        look: "own"
        visible: button.chosen
        x: 8
        y: 7
        width: parent.width - 16
        height: parent.height - 14
    }
    SkinableImage {
        address: button.icon
        anchors.horizontalCenter: parent.horizontalCenter
        y: 10
        width: button.chosen ? 48 : 44
        height: width
    }
    Caption {
        anchors.horizontalCenter: parent.horizontalCenter
        width: parent.width - 20
        y: 58
        text: button.text
        color: button.chosen ? Theme.inkOn("own").main : Ink.quiet
        family: Theme.font.text
        size: 15
    }
    Badge {
        text: button.badge
        x: parent.width / 2 + 12
        y: 7
    }
}
