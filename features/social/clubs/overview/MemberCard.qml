import QtQuick
import Casino.Clubs
import Casino.GameList
import Casino.Ui

/// A member among the others, with the last game and the greatest bet; the leader decides here who joins and who stays.
Plate {
    id: card

    property clubMemberCard member
    property bool managed: false
    readonly property bool decides: managed && !member.leader && (member.confirmed || member.requested)
    readonly property alias name: portrait.name

    look: "card"
    implicitWidth: 262
    implicitHeight: 156

    Accessible.role: Accessible.StaticText
    Accessible.name: name + ", " + standing.text

    MemberPortrait { id: portrait; x: 10; y: 10; width: 106; height: 136; member: card.member }
    Column {
        visible: !card.decides
        x: 126
        anchors.verticalCenter: parent.verticalCenter
        width: card.width - x - 10
        spacing: 6

        Label {
            id: standing
            visible: card.member.requested || !card.member.online || card.member.game === "" // the portrait says who is online
            width: parent.width
            text: card.member.requested ? Tr.text("clubs.asks_to_join")
                : card.member.online ? Tr.text("clubs.online")
                : card.member.seen ? Tr.text("clubs.last_online") + " " + card.member.seen : Tr.text("clubs.offline")
            color: card.member.online ? Ink.done : Ink.soft
            font.pixelSize: Theme.size.least
        }
        Row {
            spacing: 8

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
    Column {
        visible: card.decides
        x: 126
        anchors.verticalCenter: parent.verticalCenter
        width: card.width - x - 10
        spacing: 10

        DefaultButton {
            width: parent.width
            height: 52
            kind: card.member.requested ? DefaultButton.Done : DefaultButton.Secondary
            text: Tr.text(card.member.requested ? "clubs.popup_button_accept" : "clubs.make_leader")
            name: text + ": " + card.name
            onClicked: card.member.requested ? ClubMembership.acceptMember(card.member.userId) : ClubMembership.makeClubLeader(card.member.userId)
        }
        DefaultButton {
            width: parent.width
            height: 52
            kind: DefaultButton.Danger
            text: Tr.text(card.member.requested ? "clubs.popup_button_reject" : "clubs.remove_member")
            name: text + ": " + card.name
            onClicked: card.member.requested ? ClubMembership.rejectMember(card.member.userId) : ClubMembership.kickMember(card.member.userId)
        }
    }
}
