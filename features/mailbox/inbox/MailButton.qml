import QtQuick
import Casino.Inbox
import Casino.Ui

/// The letter in the top bar, with a dot while there is unread mail.
TeaserView {
    id: button

    look: "icon"
    solid: true
    touch: Theme.measure.touchAlone
    implicitWidth: Theme.measure.close
    implicitHeight: implicitWidth
    onClicked: Mailbox.showMessages()

    Accessible.role: Accessible.Button
    Accessible.name: Tr.text("mailbox.title")
    Accessible.onPressAction: button.click()

    SkinableImage {
        address: "icons/messages"
        anchors.centerIn: parent
        width: parent.height * 0.66
        height: width
    }
    UnreadDot {
        x: parent.width - 14
        y: -6
        width: 20
        shown: Mailbox.newMessageAvailable
        Accessible.name: Tr.text("mailbox.new_mail")
    }
}
