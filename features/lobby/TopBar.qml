import QtQuick
import Casino.Ui

/// The player, what they have, and the ways out of the lobby.
Plate {
    id: bar

    look: "top bar"
    implicitHeight: Theme.measure.topBar

    Scenery {
        view: Scenery.TopBar
        width: parent.width
        height: 100
    }
    Row {
        x: Theme.space.edge + Stage.notch
        y: 8
        height: 60
        spacing: 18

        AvatarDisc {
            width: 60
            anchors.verticalCenter: parent.verticalCenter
            address: "avatars/fox"
            level: UserData.level
            progress: UserData.levelProgress
        }
        Column {
            width: 112
            anchors.verticalCenter: parent.verticalCenter
            spacing: 5

            NameLabel {
                width: parent.width
                text: UserData.userName
                font.pixelSize: 17
            }
            ProgressBar {
                width: 104
                height: 12
                progress: UserData.levelProgress
            }
        }
        Balance {
            width: 290
            anchors.verticalCenter: parent.verticalCenter
            name: Tr.text("div.chips")
            amount: UserData.chipsText
        }
        Balance {
            width: 150
            anchors.verticalCenter: parent.verticalCenter
            name: Tr.text("div.jokers")
            icon: "icons/joker"
            isValue: false
            amount: UserData.jokersText
        }
    }
    IconButton {
        icon: "icons/search"
        name: Tr.text("lobby.search")
        x: parent.width - width - Theme.space.edge - Stage.notch
        y: 12
        onClicked: ScenesManager.showOverlayScene("lobbygamesearch/LobbyGameSearch")
    }
}
