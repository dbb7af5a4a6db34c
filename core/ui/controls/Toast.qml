import QtQuick
import Casino.Ui

/// News that comes in and goes again. A tap leads to what it tells of, and the banner is done.
TapPlate {
    id: toast

    property string text
    property string icon
    /// What a tap does, in one word.
    property string action
    /// Room at its right end for what an heir puts there.
    property real tail: 0

    signal clicked

    look: "toast"
    interactable: action !== ""
    implicitWidth: 368
    implicitHeight: Math.max(66, label.height + 24)
    onTapped: {
        Notifications.close(); // first: news that a screen covers would come back
        clicked();
    }

    Accessible.role: action ? Accessible.Button : Accessible.StaticText
    Accessible.name: Markup.plain(action ? text + ", " + action : text)
    Accessible.onPressAction: toast.click()

    SkinableImage {
        address: toast.icon
        width: 46
        height: 46
        x: 16
        anchors.verticalCenter: parent.verticalCenter
    }
    Label {
        id: label
        x: toast.icon ? 78 : 22
        width: link.x - x - 12
        anchors.verticalCenter: parent.verticalCenter
        text: toast.text
        fontSizeMode: Text.FixedSize
    }
    Label {
        id: link
        x: toast.width - width - 22 - toast.tail
        anchors.verticalCenter: parent.verticalCenter
        text: toast.action
        color: Ink.link
        font.pixelSize: 17
    }
}
