import QtQuick
import Casino.Ui

/// Something that was said.
Plate {
    id: bubble

    property string text
    /// Who said it; without a name it was the player.
    property string from
    property real maximumWidth: 300

    readonly property bool own: from === ""

    look: own ? "bubble own" : "bubble"
    implicitWidth: Math.min(maximumWidth, Math.ceil(Math.max(said.implicitWidth, name.implicitWidth)) + 36)
    implicitHeight: said.y + said.height + 12

    Plate {
        look: bubble.look + " tail"
        z: -1
        width: 18
        height: 18
        rotation: 45
        x: bubble.own ? bubble.width - 14 : -4
        y: 16
    }
    NameLabel {
        id: name
        x: 18
        y: 8
        width: bubble.width - 36
        text: bubble.from
        visible: text !== ""
        color: Ink.link
        font.pixelSize: Theme.size.least
    }
    Label {
        id: said
        x: 18
        y: bubble.own ? 11 : 28
        width: bubble.width - 36
        text: bubble.text
        font.pixelSize: 17
        fontSizeMode: Text.FixedSize
    }
}
