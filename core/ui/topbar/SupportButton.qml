import QtQuick
import Casino.Ui

/// Opens the chat with those who help players, for whoever may write there.
DefaultButton {
    icon: "icons/help"
    text: Tr.text("outside.support")
    visible: PlayerLinks.canAskSupport
    onClicked: PlayerLinks.askSupport()
}
