pragma ComponentBehavior: Bound

import QtQuick
import Casino.Clubs
import Casino.Ui

/// The club at a glance: how far it has come, what is in the pot, and who belongs to it.
Item {
    id: page

    property bool managing: false
    readonly property bool manages: managing && Clubs.leader
    readonly property club club: Clubs.club

    signal sectionWanted(string name)

    /// Who asks to join comes right after the leader.
    function inOrder(members: var): var {
        const all = Array.from(members);
        return all.filter(member => member.leader).concat(
            all.filter(member => member.requested),
            all.filter(member => !member.leader && !member.requested)
        );
    }

    ClubWall { id: wall; scale: Math.min(1, (page.height - 20) / 604); transformOrigin: Item.Top }
    Column {
        id: ways
        x: 42
        y: parent.height - height
        width: 300
        spacing: 8

        DefaultButton {
            width: ways.width
            height: 50
            kind: DefaultButton.Primary
            icon: "clubs/icons/invite"
            text: Tr.text("clubs.invite")
            onClicked: ScenesManager.showPopupScene("clubs/scenes/invitefriend")
        }
        DefaultButton {
            visible: Clubs.leader
            width: ways.width
            height: 50
            kind: DefaultButton.Secondary
            icon: "icons/settings"
            text: Tr.text("clubs.edit")
            onClicked: page.sectionWanted("edit_club")
        }
        DefaultButton {
            width: ways.width
            height: 50
            kind: DefaultButton.Danger
            text: Tr.text("clubs.leave")
            follows: ClubMembership.joining
            onClicked: ClubMembership.leaveClub()
        }
    }
    Item {
        x: wall.width + 14
        width: page.width - x
        height: page.height

        Row {
            id: cards
            width: parent.width
            height: 128
            spacing: Theme.space.card

            RankOverviewCard {
                width: (parent.width - (pot.visible ? parent.spacing : 0)) / (pot.visible ? 2 : 1)
                height: parent.height
                onTapped: page.sectionWanted("ranks")
            }
            JackpotOverviewCard {
                id: pot
                visible: ClubJackpots.exists
                width: (parent.width - parent.spacing) / 2
                height: parent.height
                onTapped: page.sectionWanted("jackpot")
            }
        }
        Headline {
            id: heading
            y: 144
            width: parent.width - (manage.visible ? manage.width : 0) - 12
            color: Theme.inkOn("on world").main
            text: Tr.text("clubs.members", {current: page.club.userCurrent, total: page.club.userTotal})
        }
        DefaultButton {
            id: manage
            visible: Clubs.leader
            x: parent.width - width
            y: 138
            height: 44
            text: Tr.text(page.manages ? "clubs.done_managing" : "clubs.manage")
            onClicked: page.managing = !page.managing
        }
        ListView {
            id: managed
            visible: page.manages
            y: 198
            width: parent.width + 13
            height: members.height - 8
            clip: true
            spacing: 8
            bottomMargin: 12
            boundsBehavior: Flickable.StopAtBounds
            model: RecordModel { records: page.manages ? page.inOrder(Clubs.members) : []; key: "userId" }
            delegate: MemberRow {
                id: row

                required property clubMemberCard record

                width: ListView.view.width - 13
                member: record
                onChoicesWanted: choices.openFor(row)
            }
            displaced: Transition { NumberAnimation { properties: "x,y"; duration: Theme.motion.screen } }

            ScrollMark { list: managed }
        }
        GridView {
            id: members
            visible: !page.manages

            readonly property int columns: Math.max(1, Math.floor(width / 255))

            y: 190
            width: parent.width + 8
            height: parent.height - y + 20
            clip: true
            cellWidth: Math.floor(width / columns)
            cellHeight: 168
            topMargin: 14
            bottomMargin: 12
            boundsBehavior: Flickable.StopAtBounds
            model: RecordModel { records: Clubs.members; key: "userId" }
            delegate: Item {
                id: cell

                required property clubMemberCard record

                width: members.cellWidth
                height: members.cellHeight

                MemberCard { width: cell.width - 10; member: cell.record }
            }
            move: Transition { NumberAnimation { properties: "x,y"; duration: Theme.motion.screen } }
            displaced: Transition { NumberAnimation { properties: "x,y"; duration: Theme.motion.screen } }
        }
    }
    MemberChoices { id: choices; anchors.fill: parent }
}
