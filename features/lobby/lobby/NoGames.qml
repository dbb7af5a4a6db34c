import QtQuick
import Casino.Lobby
import Casino.Ui

/// In the place of the games, when the backend has named none.
Loader {
    active: Lobby.isEmpty
    visible: active
    sourceComponent: EmptyState {
        icon: "icons/free spins"
        title: Tr.text("connection.service_not_available")
        text: Tr.text("connection.check_connection")
        action: Tr.text("play.try_again")
        onClicked: Lobby.askAgain()
    }
}
