import QtQuick
import Casino.Ui

/// The name of the player's division above their large avatar. A worn frame hides it, as it does the division's ring.
Item {
    implicitWidth: 254
    implicitHeight: 254

    AvatarLook { id: look; own: true }
    Plate {
        visible: look.division > 0
        look: "pill plain"
        anchors.horizontalCenter: parent.horizontalCenter
        y: -42
        width: name.width + 30
        height: 30

        Label {
            id: name
            anchors.centerIn: parent
            width: Math.min(implicitWidth, 200)
            text: look.division > 0 ? Tr.text("league.division_" + look.division) : ""
            font.pixelSize: Theme.size.small
        }
    }
}
