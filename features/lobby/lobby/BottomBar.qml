import QtQuick
import Casino.FeatureBar
import Casino.Lobby
import Casino.Ui

/// The places of the lobby, and the features that have won a slot.
Plate {
    id: bar

    readonly property real edge: Theme.space.edge + Stage.notch
    readonly property real buttonWidth: width < 1400 ? 112 : 132
    /// What the buttons leave at each end: a well where that is enough, else one more button.
    readonly property real end: (width - places.width) / 2 - edge - Theme.space.tile
    readonly property size endSlot: end >= 220 ? Qt.size(Math.min(316, end), 62) : Qt.size(Math.min(buttonWidth, end), height)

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
            width: bar.buttonWidth
            text: Tr.text(Lobby.hasLounge ? "highroller.highroller_normal" : "lobby.home")
            icon: "icons/home"
            chosen: !Lobby.inLounge
            onClicked: bar.homeClicked()
        }
        BarButton {
            visible: Lobby.hasLounge
            width: bar.buttonWidth
            text: Tr.text("highroller.highroller_lobby")
            icon: "icons/crown"
            chosen: Lobby.inLounge
            onClicked: bar.loungeClicked()
        }
        BarButton {
            id: favorites
            width: bar.buttonWidth
            text: Tr.text("lobby.favorites")
            icon: "icons/heart"
            onClicked: Lobby.hasFavorites ? bar.favoritesClicked() : hint.restart()
        }
        TeaserSlot { name: "club"; width: bar.buttonWidth; height: bar.height }
        TeaserSlot { name: "bonus"; width: bar.buttonWidth; height: bar.height }
        BarButton {
            width: bar.buttonWidth
            text: Tr.text("featurebar.title")
            icon: "icons/events"
            badge: FeatureBar.hasNews ? "!" : ""
            onClicked: FeatureBar.openFromBar()
        }
    }
    TeaserSlot {
        name: "left"
        x: bar.edge
        anchors.verticalCenter: parent.verticalCenter
        width: bar.endSlot.width
        height: bar.endSlot.height
    }
    TeaserSlot {
        name: "right"
        x: bar.width - width - bar.edge
        anchors.verticalCenter: parent.verticalCenter
        width: bar.endSlot.width
        height: bar.endSlot.height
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
