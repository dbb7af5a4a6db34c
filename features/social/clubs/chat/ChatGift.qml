import QtQuick
import Casino.Clubs
import Casino.Ui

/// Somebody has bought something, and shares chips with the club.
Plate {
    id: gift

    required property ChatRow line
    readonly property clubChatRow record: line.record
    readonly property bool isMine: record.state === "unauthorized"
    /// On some tablets: the picture and the button are smaller, and the clock stands below the button.
    readonly property bool narrow: width < 680
    readonly property real textX: narrow ? 108 : 140
    readonly property real textEnd: isMine ? width - 20 : action.x - 12

    look: "offer"
    implicitHeight: 112

    SkinableImage { x: 3; y: 3; transform: Scale { xScale: gift.narrow ? 0.76 : 1 } address: "clubs/chat/gift light" }
    SkinableImage {
        x: gift.narrow ? 14 : 18
        y: gift.narrow ? 14 : 2
        width: gift.narrow ? 80 : 104
        height: width
        rotation: -7
        address: "icons/gift"
        grey: gift.record.state === "expired"
    }
    NewsText {
        x: gift.textX
        y: 9
        width: gift.textEnd - x
        height: 26
        row: gift.record
        wrapMode: Text.NoWrap
        elide: Text.ElideRight
        fontSizeMode: Text.Fit
        minimumPixelSize: Theme.size.least
    }
    NameLabel {
        x: gift.textX
        y: 33
        width: gift.textEnd - x
        text: Tr.text(gift.isMine ? "clubs.chat_system_message_bonus_given" : "clubs.chat_system_message_bonus_given_desc")
        color: Ink.soft
        font.pixelSize: Theme.size.least
    }
    Row {
        x: gift.textX
        y: 60
        spacing: 10

        SkinableImage { width: 40; height: 40; address: "icons/chips"; anchors.verticalCenter: parent.verticalCenter }
        Amount {
            width: Math.min(implicitWidth, action.x - gift.textX - 62 - (beside.visible ? beside.width + 10 : 0))
            text: gift.record.amount
            font.pixelSize: Theme.size.popup
            anchors.verticalCenter: parent.verticalCenter
        }
        TimeLeft {
            id: beside
            visible: clock.running && !gift.narrow
            text: clock.text
            size: Theme.size.small
            anchors.verticalCenter: parent.verticalCenter
        }
    }
    DefaultButton {
        id: action

        readonly property bool open: gift.record.state === "collectable"

        visible: !gift.isMine
        x: gift.width - width - 20
        width: gift.narrow ? 156 : 186
        height: gift.narrow ? 58 : 64
        anchors { verticalCenter: parent.verticalCenter; verticalCenterOffset: below.visible ? -15 : 0 }
        kind: open ? DefaultButton.Primary : DefaultButton.Secondary
        disabled: !open
        // Not isMine: while the record changes, that may still be the last one's.
        text: gift.record.state === "unauthorized" ? "" : Tr.text(open ? "clubs.collect" : "clubs.chat_reward_" + gift.record.state)
        follows: ClubChat.collecting(gift.record.messageId)
        onClicked: ClubChat.collect(gift.record.messageId)
    }
    TimeLeft {
        id: below
        visible: clock.running && gift.narrow
        anchors.horizontalCenter: action.horizontalCenter
        y: 75
        text: clock.text
        size: Theme.size.least
    }
    Countdown { id: clock; until: gift.record.until }
}
