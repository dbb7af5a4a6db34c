pragma ComponentBehavior: Bound

import QtQuick
import Casino.Clubs
import Casino.Ui

/// For players without a club: what it is good for, and three ways in.
Item {
    id: page

    required property ClubVisit visit
    property bool showsVideo: false

    signal sectionWanted(string name)

    Item {
        id: stage
        width: page.width - panel.width - 20
        height: page.height

        SkinableImage {
            visible: !page.showsVideo && !Clubs.requested
            anchors.centerIn: parent
            width: Math.min(parent.width, 640)
            height: parent.height
            address: "clubs/group"
        }
        ClubCard {
            visible: !page.showsVideo && Clubs.requested
            anchors.centerIn: parent
            width: 390
            height: 560
            club: Clubs.club
        }
        Loader {
            active: page.showsVideo
            anchors.centerIn: parent
            width: Math.min(parent.width, (parent.height - 40) * 16 / 9)
            height: width * 9 / 16
            source: "ClubsInfoVideo.qml"
        }
    }
    Panel {
        id: panel
        x: page.width - width
        width: Math.min(480, page.width * 0.48)
        height: page.height

        Column {
            x: Theme.space.edge
            y: Theme.space.edge
            width: parent.width - 2 * x
            spacing: Theme.space.card

            Headline {
                width: parent.width
                text: Tr.text(Clubs.requested ? "clubs.waiting_title" : "clubs.intro_title")
                font.pixelSize: Theme.size.popup
            }
            Paragraph {
                width: parent.width
                text: Clubs.requested ? Tr.text("clubs.waiting_text", {clubName: Clubs.club.name}) : Tr.text("clubs.intro_text")
                font.pixelSize: Theme.size.tile
            }
            Row {
                id: gains

                /// What the words and the buttons leave.
                readonly property real room: ways.y - Theme.space.edge - y - Theme.space.card

                visible: !ban.running && room > 84
                width: parent.width
                spacing: Theme.space.tile

                Repeater {
                    model: [
                        {picture: "clubs/icons/chat", text: "clubs.chat"},
                        {picture: "clubs/icons/challenge", text: "clubs.challenge"},
                        {picture: "clubs/icons/jackpot", text: "clubs.jackpot"}
                    ]

                    RewardTile {
                        required property var modelData

                        width: (parent.width - 2 * Theme.space.tile) / 3
                        height: Math.min(128, gains.room)
                        picture: modelData.picture
                        text: Tr.text(modelData.text)
                    }
                }
            }
            TimeLeft { visible: ban.running; size: Theme.size.tile; text: ban.text }
        }
        Column {
            id: ways
            x: Theme.space.edge
            width: parent.width - 2 * x
            anchors { bottom: parent.bottom; bottomMargin: Theme.space.edge }
            spacing: Theme.space.tile

            DefaultButton {
                visible: Clubs.requested
                width: parent.width
                kind: DefaultButton.Danger
                text: Tr.text("clubs.join_cancel_private_club")
                follows: ClubMembership.joining
                onClicked: ClubMembership.leaveClub(true)
            }
            DefaultButton {
                width: parent.width
                height: 72
                kind: DefaultButton.Primary
                icon: "icons/clover"
                text: Tr.text("clubs.find_for_me")
                disabled: page.visit.banned
                follows: ClubMembership.joining
                onClicked: ClubMembership.joinRandomClub()
            }
            DefaultButton {
                width: parent.width
                height: 64
                icon: "icons/search"
                text: Tr.text("clubs.search")
                disabled: page.visit.banned
                onClicked: page.sectionWanted("search")
            }
            DefaultButton {
                width: parent.width
                height: 64
                icon: "clubs/icons/found"
                text: Tr.text("clubs.found_own")
                disabled: page.visit.banned
                onClicked: if (ClubMembership.mayCreate()) page.sectionWanted("create_club")
            }
            DefaultButton {
                width: parent.width
                height: 52
                icon: page.showsVideo ? "icons/club" : "icons/video"
                text: Tr.text(page.showsVideo ? "clubs.hide_video" : "clubs.show_video")
                onClicked: page.showsVideo = !page.showsVideo
            }
        }
    }
    Countdown { id: ban; until: page.visit.bannedUntil }
}
