import QtQuick
import Casino.Ui

/// A thing that stands on the counter of the lounge, with its name on a plate below.
TapPlate {
    id: button

    property string picture
    property string text
    /// The second line: a countdown, or what a tap does.
    property string line
    property bool inviting: false
    property Action follows
    readonly property var colors: AssetManager.palette("highroller")

    signal clicked

    look: ""
    implicitWidth: 236
    implicitHeight: 138
    onTapped: {
        if (follows?.busy)
            return;
        follows?.startsAt(button);
        clicked();
    }

    Accessible.role: Accessible.Button
    Accessible.name: Markup.plain(line ? `${text}, ${line}` : text)
    Accessible.onPressAction: button.click()

    Glow {
        visible: button.inviting
        anchors.horizontalCenter: parent.horizontalCenter
        y: -34
        width: 220
        height: 180
        color: button.colors.trim
        opacity: 0.8
    }
    SkinableImage {
        anchors.horizontalCenter: parent.horizontalCenter
        y: -12
        width: 104
        height: 104
        address: button.picture
        opacity: button.interactable ? 1 : 0.75
    }
    Plate {
        y: 82
        width: parent.width
        height: 54
        look: button.inviting ? "price" : "card"

        Headline {
            x: 10
            y: button.line ? 5 : 14
            width: parent.width - 20
            text: button.text
            font.pixelSize: Theme.size.tile
            wrapMode: Text.NoWrap
            horizontalAlignment: Text.AlignHCenter
        }
        Label {
            visible: text !== ""
            x: 10
            y: 30
            width: parent.width - 20
            text: button.line
            font.pixelSize: Theme.size.least
            wrapMode: Text.NoWrap
            horizontalAlignment: Text.AlignHCenter
        }
    }
    BusyRing { visible: button.follows?.busy ?? false; anchors.horizontalCenter: parent.horizontalCenter; y: 16; width: 48; height: 48 }
}
