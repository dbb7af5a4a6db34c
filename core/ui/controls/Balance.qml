import QtQuick
import Casino.Ui

/// What the player has, in a well. With a plus it leads to more.
TapPlate {
    id: balance

    property string amount
    property string icon: "icons/chips"
    property bool isValue: true
    property bool canGetMore: false
    required property string name

    signal clicked

    look: "well"
    animate: false
    interactable: canGetMore
    implicitHeight: 46
    implicitWidth: Math.max(120, Math.ceil(label.implicitWidth + label.x + (canGetMore ? 60 : 20)))
    onTapped: clicked()

    Accessible.role: canGetMore ? Accessible.Button : Accessible.StaticText
    Accessible.name: name + " " + amount
    Accessible.onPressAction: balance.click()

    SkinableImage {
        id: picture
        address: balance.icon
        width: balance.height + 8
        height: width
        x: -8
        anchors.verticalCenter: parent.verticalCenter
    }
    Caption {
        id: label
        x: picture.width + 4
        width: balance.width - x - (balance.canGetMore ? 52 : 16)
        height: parent.height
        text: balance.amount
        color: balance.isValue ? Ink.value : Ink.main
        size: Math.round(balance.height * 0.56)
    }
    Plate {
        look: "plus"
        visible: balance.canGetMore
        pressed: balance.pressed
        width: 36
        height: 36
        anchors.verticalCenter: parent.verticalCenter
        x: parent.width - width - 5

        Glyph {
            name: "plus"
            color: Ink.main
            anchors.centerIn: parent
            anchors.verticalCenterOffset: -1
            width: 20
            height: 20
            thickness: 0.22
        }
    }
}
