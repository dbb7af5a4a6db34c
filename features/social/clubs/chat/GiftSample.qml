import QtQuick
import Casino.Clubs
import Casino.Ui

/// How the chat tells of a purchase, with the player's name or without.
Plate {
    id: sample

    property bool named: true

    look: "tray"
    implicitHeight: 92

    SkinableImage {
        x: Theme.space.inner
        anchors.verticalCenter: parent.verticalCenter
        width: 60
        height: 60
        rotation: -7
        address: "icons/gift"
    }
    Paragraph {
        x: 92
        width: sample.width - x - Theme.space.inner
        anchors.verticalCenter: parent.verticalCenter
        text: Tr.text("clubs.chat_system_message_purchase_chips", {username: sample.named ? UserData.userName : Tr.text("clubs.someone")})
        color: Ink.main
    }
}
