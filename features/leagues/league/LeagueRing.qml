import QtQuick
import Casino.Ui

/// The ring of the player's division around their large avatar, with its name. A worn frame hides it.
Item {
    id: ring

    implicitWidth: 254
    implicitHeight: 254

    AvatarLook { id: look; own: true }
    SkinableImage { anchors.fill: parent; address: look.division > 0 ? "league/frame" + look.division : "" }
    Plate {
        visible: look.division > 0
        look: "pill plain"
        anchors.horizontalCenter: parent.horizontalCenter
        y: -14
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
