import Casino.Clubs
import Casino.Ui

/// The leader pins a message above the input, and takes it off again.
IconButton {
    property int messageId
    property bool pinned: false

    width: 44
    height: 44
    touch: 44
    look: ""
    icon: pinned ? "clubs/chat/btn_remove" : "clubs/chat/btn_pin"
    name: Tr.text(pinned ? "clubs.unpin" : "clubs.pin")
    follows: ClubChat.pinning
    onClicked: ClubChat.togglePin(messageId)
}
