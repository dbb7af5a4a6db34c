import QtQuick
import Casino.Ui

/// One prize of a win: its picture, how much, and what it is.
Card {
    id: card

    property string icon
    property string amount
    property string label
    /// Where the picture stands.
    readonly property alias picture: picture

    implicitWidth: best ? 196 : 172
    implicitHeight: best ? 196 : 176

    Glow {
        anchors.horizontalCenter: parent.horizontalCenter
        y: picture.y + (picture.height - height) / 2
        width: card.width
        height: width
        color: card.best ? Theme.color.glowValue : Theme.color.art
        opacity: 0.6
    }
    SkinableImage {
        id: picture
        address: card.icon
        anchors.horizontalCenter: parent.horizontalCenter
        y: card.best ? -18 : 6
        width: card.height * (card.best ? 0.74 : 0.6)
        height: width
    }
    Amount {
        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.min(implicitWidth, card.width - 24)
        horizontalAlignment: Text.AlignHCenter // what has an icon and is too wide shrinks about its middle
        y: card.height - 64
        text: card.amount
        font.pixelSize: card.best ? 29 : 25
    }
    Label {
        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.min(implicitWidth, card.width - 24)
        y: card.height - 21 - height / 2 // two lines stand closer to the amount
        text: card.label
        color: Ink.soft
        font.pixelSize: 15
    }
}
