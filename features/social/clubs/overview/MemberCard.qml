import QtQuick
import Casino.Clubs
import Casino.GameList
import Casino.Ui

/// A member among the others, with the last game and the greatest bet.
Plate {
    id: card

    property clubMemberCard member
    readonly property alias name: portrait.name

    look: "card"
    implicitWidth: 262
    implicitHeight: 156

    Accessible.role: Accessible.StaticText
    Accessible.name: name + ", " + standing.text

    MemberPortrait { id: portrait; x: 10; y: 10; width: 106; height: 136; member: card.member }
    Column {
        x: 126
        anchors.verticalCenter: parent.verticalCenter
        width: card.width - x - 10
        spacing: 6

        Label {
            id: standing
            visible: card.member.requested || !card.member.online // the portrait says who is online
            width: parent.width
            text: card.member.requested ? Tr.text("clubs.asks_to_join")
                : card.member.online ? Tr.text("clubs.online")
                : card.member.seen ? Tr.text("clubs.last_online") + " " + card.member.seen : Tr.text("clubs.offline")
            color: card.member.online ? Ink.done : Ink.soft
            font.pixelSize: Theme.size.least
        }
        Label {
            visible: !card.member.requested && card.member.game === "" && card.member.bet === ""
            width: parent.width
            text: Tr.text("clubs.no_game")
            color: Ink.soft
            font.pixelSize: Theme.size.least
        }
        Row {
            spacing: 8
            scale: Math.min(1, (card.width - 134) / width)
            transformOrigin: Item.Left

            Item {
                visible: card.member.game !== ""
                width: 60
                height: 72

                SimpleGameIcon { anchors.fill: parent; game: card.member.game; interactable: false }
            }
            Column {
                visible: card.member.bet !== ""
                anchors.verticalCenter: parent.verticalCenter

                Label { width: 60; text: Tr.text("clubs.bet"); color: Ink.quiet; font.pixelSize: Theme.size.least }
                Amount { width: 60; text: card.member.bet; font.pixelSize: Theme.size.text }
            }
        }
    }
}
