import QtQuick
import Casino.Ui

/// The places of the lobby.
Plate {
    id: bar

    signal homeClicked
    signal favoritesClicked

    look: "bottom bar"
    implicitHeight: Theme.measure.bottomBar

    Scenery {
        view: Scenery.BottomBar
        anchors.fill: parent
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        height: parent.height
        spacing: 4

        BarButton { text: Tr.text("lobby.home"); icon: "icons/home"; chosen: true; onClicked: bar.homeClicked() }
        BarButton { text: Tr.text("lobby.category_favorite"); icon: "icons/heart"; onClicked: bar.favoritesClicked() }
    }
}
