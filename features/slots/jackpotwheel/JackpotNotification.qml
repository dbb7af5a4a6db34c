import QtQuick
import Casino.Ui

/// Somebody has won a jackpot: in which game, and how much.
Plate {
    id: banner

    property string userName
    property string game
    property string winAmount

    look: "toast"
    implicitWidth: 500
    implicitHeight: 84

    Accessible.role: Accessible.StaticText
    Accessible.name: message.text + " " + winAmount

    RemoteImage {
        x: 11
        y: 11
        width: 114
        height: 62
        radius: Theme.radius.tile
        url: banner.game ? GamesManager.artwork(banner.game) : ""
    }
    Column {
        x: 140
        width: parent.width - x - 20
        anchors.verticalCenter: parent.verticalCenter

        NameLabel {
            id: message
            width: parent.width
            text: Tr.text("jackpotwheel.someone_won", {username: banner.userName})
        }
        Row {
            spacing: 6

            SkinableImage { address: "icons/chips"; width: 30; height: 30; anchors.verticalCenter: parent.verticalCenter }
            Amount { text: banner.winAmount; font.pixelSize: Theme.size.popup }
        }
    }
}
