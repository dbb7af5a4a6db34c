import QtQuick
import Casino.Clubs
import Casino.GameList
import Casino.Ui

/// A member for the leader, who answers those who ask to join; what else can be done with one is behind the dots.
Plate {
    id: row

    property clubMemberCard member
    readonly property string name: person.name || Tr.text("clubs.someone")

    signal choicesWanted

    look: member.leader ? "own" : "row"
    implicitWidth: 710
    implicitHeight: 64

    Accessible.role: Accessible.StaticText
    Accessible.name: name + ", " + standing.text

    KnownPlayer { id: person; userId: row.member.userId }
    AvatarDisc {
        id: disc
        x: 14
        anchors.verticalCenter: parent.verticalCenter
        width: 48
        height: 48
        player: person.player
        opacity: row.member.confirmed ? 1 : 0.75
    }
    SkinableImage {
        visible: row.member.confirmed
        x: disc.x + disc.width - 16
        y: disc.y + disc.height - 16
        width: 16
        height: 16
        address: row.member.online ? "clubs/icons/online" : "clubs/icons/offline"
    }
    Column {
        x: 78
        width: (row.member.requested ? answers.x : lately.x) - x - Theme.space.tile
        anchors.verticalCenter: parent.verticalCenter

        Row {
            spacing: 6

            NameLabel { width: Math.min(implicitWidth, parent.parent.width - 34); text: row.name }
            SkinableImage {
                width: 26
                height: 26
                address: row.member.leader ? "icons/crown" : row.member.contributor ? "clubs/icons/best" : ""
            }
        }
        NameLabel {
            id: standing
            width: parent.width
            text: row.member.requested ? Tr.text("clubs.asks_to_join")
                : row.member.online ? Tr.text("clubs.online")
                : row.member.seen ? Tr.text("clubs.last_online") + " " + row.member.seen : Tr.text("clubs.offline")
            color: row.member.requested ? Ink.value : row.member.online ? Ink.done : Ink.soft
            font.pixelSize: Theme.size.small
        }
    }
    Row {
        id: lately
        visible: !row.member.requested
        x: row.width - 76 - width
        anchors.verticalCenter: parent.verticalCenter
        spacing: Theme.space.tile

        Item {
            width: 44
            height: 52

            SimpleGameIcon { visible: row.member.game !== ""; anchors.fill: parent; game: row.member.game; interactable: false }
        }
        Column {
            anchors.verticalCenter: parent.verticalCenter
            width: 96
            opacity: row.member.bet ? 1 : 0

            Label { width: parent.width; text: Tr.text("clubs.bet"); color: Ink.soft; font.pixelSize: Theme.size.least }
            Amount { width: parent.width; text: row.member.bet; font.pixelSize: Theme.size.text }
        }
    }
    IconButton {
        visible: row.member.confirmed && !row.member.leader
        x: row.width - width - 12
        anchors.verticalCenter: parent.verticalCenter
        width: 48
        height: 48
        touch: 60
        name: Tr.text("clubs.choices", {name: row.name})
        onClicked: row.choicesWanted()

        Row {
            anchors.centerIn: parent
            spacing: 5

            Repeater {
                model: 3
                Rectangle { width: 6; height: 6; radius: 3; color: Ink.main }
            }
        }
    }
    Row {
        id: answers
        visible: row.member.requested
        x: row.width - width - 12
        anchors.verticalCenter: parent.verticalCenter
        spacing: Theme.space.tile

        DefaultButton {
            width: Math.min(138, row.width * 0.22)
            height: 48
            kind: DefaultButton.Done
            text: Tr.text("clubs.popup_button_accept")
            name: text + ": " + row.name
            onClicked: ClubMembership.acceptMember(row.member.userId)
        }
        DefaultButton {
            width: Math.min(130, row.width * 0.22)
            height: 48
            kind: DefaultButton.Danger
            costs: true
            text: Tr.text("clubs.popup_button_reject")
            name: text + ": " + row.name
            onClicked: ClubMembership.rejectMember(row.member.userId)
        }
    }
}
