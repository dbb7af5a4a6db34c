import QtQuick
import Casino.Ui

TapPlate {
    id: button

    property string picture
    property string amount
    property string text
    /// A tap does what the text says, and doesn't only lead further.
    property bool inviting: false

    signal clicked

    look: "panel"
    solid: true
    width: 132
    height: 140
    onTapped: clicked()

    Accessible.role: Accessible.Button
    Accessible.name: text + ", " + amount
    Accessible.onPressAction: button.click()

    SkinableImage { anchors.horizontalCenter: parent.horizontalCenter; y: 10; width: 92; height: 70; address: button.picture }
    Headline { x: 6; y: 80; width: parent.width - 12; text: button.amount; horizontalAlignment: Text.AlignHCenter }
    Label {
        x: 6
        y: 108
        width: parent.width - 12
        text: button.text
        color: button.inviting ? Ink.link : Ink.soft
        font.pixelSize: 15
        horizontalAlignment: Text.AlignHCenter
    }
}
