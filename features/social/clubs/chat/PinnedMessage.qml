import QtQuick
import Casino.Clubs
import Casino.Ui

/// What the leader wants everybody to read.
Plate {
    id: pin

    property clubChatRow row

    look: "tile sun"
    implicitHeight: 56

    SkinableImage { x: 6; y: -6; width: 48; height: 48; address: "clubs/chat/btn_pin" }
    Label {
        x: 64
        y: 6
        width: time.x - x - 12
        text: Tr.text("clubs.chat_pinned_message")
        color: Ink.soft
        font.pixelSize: Theme.size.least
        wrapMode: Text.NoWrap
    }
    NameLabel { id: words; x: 64; y: 25; width: time.x - x - 12; text: pin.row.text }
    Label {
        id: time
        x: parent.width - 58 - width
        anchors.verticalCenter: parent.verticalCenter
        text: pin.row.time
        color: Ink.soft
        font.pixelSize: Theme.size.small
        wrapMode: Text.NoWrap
    }
    // A long one is read in full behind a tap, for it stands nowhere else.
    TapPlate {
        id: whole
        visible: words.truncated
        look: ""
        width: parent.width - 56
        height: parent.height
        onTapped: ScenesManager.showPopupScene(
            "clubs/scenes/clubspopup",
            {
                popupData: {
                    title: "clubs.chat_pinned_message",
                    message: pin.row.text,
                    confirm: "clubs.popup_button_ok",
                    userId: pin.row.userId
                }
            }
        )

        Accessible.role: Accessible.Button
        Accessible.name: Tr.text("clubs.chat_pinned_message")
        Accessible.description: pin.row.text
        Accessible.onPressAction: whole.click()
    }
    PinButton {
        visible: Clubs.leader
        x: parent.width - width - 6
        anchors.verticalCenter: parent.verticalCenter
        pinned: true
        messageId: pin.row.messageId
    }
}
