import QtQuick
import Casino.Lobby
import Casino.Ui

/// The places of the lobby.
Plate {
    id: bar

    signal homeClicked
    signal loungeClicked
    signal favoritesClicked

    look: "bottom bar"
    implicitHeight: Theme.measure.bottomBar

    Scenery {
        view: Scenery.BottomBar
        anchors.fill: parent
    }
    Row {
        id: places
        anchors.horizontalCenter: parent.horizontalCenter
        height: parent.height
        spacing: 4

        BarButton {
            text: Tr.text("lobby.home")
            icon: "icons/home"
            chosen: !Lobby.inLounge
            onClicked: bar.homeClicked()
        }
        BarButton {
            visible: UserData.isHighroller
            text: Tr.text("lobby.lounge")
            icon: "icons/crown"
            chosen: Lobby.inLounge
            onClicked: bar.loungeClicked()
        }
        BarButton {
            id: favorites
            text: Tr.text("lobby.category_favorite")
            icon: "icons/heart"
            onClicked: Lobby.hasFavorites ? bar.favoritesClicked() : hint.restart()
        }
    }
    Loader {
        id: tip
        active: hint.running
        opacity: 0
        x: places.x + favorites.x + (favorites.width - width) / 2
        y: -height - 4
        sourceComponent: Tip {
            text: Tr.text("lobby.favorites_hint")
            below: false
            pointsAt: width / 2
        }
    }
    SequentialAnimation {
        id: hint
        NumberAnimation { target: tip; property: "opacity"; from: 0; to: 1; duration: Theme.motion.tab }
        PauseAnimation { duration: 3000 }
        NumberAnimation { target: tip; property: "opacity"; to: 0; duration: Theme.motion.tab }
    }
}
