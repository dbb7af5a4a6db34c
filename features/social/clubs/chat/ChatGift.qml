import QtQuick
import Casino.Clubs
import Casino.Ui

/// Somebody has bought something, and shares chips with the club.
Plate {
    id: gift

    required property ChatRow line
    readonly property clubChatRow record: line.record
    readonly property bool isMine: record.state === "unauthorized"

    look: "offer"
    implicitHeight: 112

    SkinableImage { x: 3; y: 3; address: "clubs/chat/gift light" }
    SkinableImage {
        x: 18
        y: 2
        width: 104
        height: 104
        rotation: -7
        address: "icons/gift"
        grey: gift.record.state === "expired"
    }
    NewsText {
        x: 140
        y: 9
        width: action.x - x - 12
        height: 26
        row: gift.record
        fontSizeMode: Text.Fit
        minimumPixelSize: Theme.size.least
    }
    NameLabel {
        x: 140
        y: 33
        width: action.x - x - 12
        text: Tr.text(gift.isMine ? "clubs.chat_system_message_bonus_given" : "clubs.chat_system_message_bonus_given_desc")
        color: Ink.soft
        font.pixelSize: Theme.size.least
    }
    Row {
        x: 140
        y: 60
        spacing: 10

        SkinableImage { width: 40; height: 40; address: "icons/chips"; anchors.verticalCenter: parent.verticalCenter }
        Headline {
            text: gift.record.amount
            color: Ink.value
            font.pixelSize: Theme.size.popup
            wrapMode: Text.NoWrap
            anchors.verticalCenter: parent.verticalCenter
        }
        TimeLeft { visible: clock.running; text: clock.text; size: Theme.size.small; anchors.verticalCenter: parent.verticalCenter }
    }
    DefaultButton {
        id: action

        readonly property bool open: gift.record.state === "collectable"

        visible: !gift.isMine
        x: gift.width - width - 20
        width: 186
        height: 64
        anchors.verticalCenter: parent.verticalCenter
        kind: open ? DefaultButton.Primary : DefaultButton.Secondary
        disabled: !open
        text: gift.isMine ? "" : Tr.text(open ? "clubs.collect" : "clubs.chat_reward_" + gift.record.state)
        follows: ClubChat.collecting
        onClicked: ClubChat.collect(gift.record.messageId)
    }
    Countdown { id: clock; until: gift.record.until }
}
