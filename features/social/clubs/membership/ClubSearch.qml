pragma ComponentBehavior: Bound

import QtQuick
import Casino.Clubs
import Casino.Ui

/// Clubs to join, each on its banner.
Item {
    id: page

    required property ClubVisit visit

    Component.onCompleted: ClubMembership.searchClubs("")

    FormField {
        id: query
        width: 420
        placeholder: Tr.text("clubs.search_placeholder")
        onEdited: typing.restart()
        onConfirmed: typing.triggered()

        Timer { id: typing; interval: 300; onTriggered: ClubMembership.searchClubs(query.text) }
    }
    Plate {
        look: "pill plain"
        x: query.width + 20
        y: 10
        width: results.implicitWidth + 36
        height: 36

        Label { id: results; anchors.centerIn: parent; text: Tr.text("clubs.search_results", {amount: ClubMembership.found.length}) }
    }
    LoadingView {
        y: 70
        width: page.width
        height: page.height - y
        loading: ClubMembership.search
        rows: false
        overArt: true
        empty {
            icon: "clubs/icons/none"
            title: Tr.text("clubs.search_no_club_found")
            text: Tr.text("clubs.search_other_words")
        }

        ListView {
            id: clubs
            anchors.fill: parent
            orientation: ListView.Horizontal
            spacing: Theme.space.card
            boundsBehavior: Flickable.DragOverBounds
            model: RecordModel { records: ClubMembership.found; key: "clubId" }
            delegate: Item {
                id: entry

                required property club record
                readonly property bool isAsked: Clubs.requested && Clubs.club.clubId === record.clubId
                readonly property bool isFull: record.userTotal > 0 && record.userCurrent >= record.userTotal
                readonly property bool isTooHigh: record.levelMin > UserData.level

                width: 300
                height: clubs.height

                ClubCard { club: entry.record }
                DefaultButton {
                    x: 22
                    y: 440
                    width: 256
                    height: 64
                    kind: entry.isAsked ? DefaultButton.Danger : DefaultButton.Primary
                    icon: entry.isAsked ? "clubs/icons/btn_icons/btn_ico_cancel"
                        : entry.isFull || entry.isTooHigh ? ""
                        : "clubs/icons/btn_icons/btn_ico_join"
                    text: Tr.text(
                        entry.isAsked ? "clubs.join_cancel_private_club"
                            : entry.isFull ? "clubs.full"
                            : entry.isTooHigh ? "clubs.from_level"
                            : entry.record.isPrivate ? "clubs.join_private_club"
                            : "clubs.join_public_club",
                        {level: entry.record.levelMin}
                    )
                    name: text + ": " + entry.record.name
                    disabled: page.visit.banned || (!entry.isAsked && (entry.isFull || entry.isTooHigh))
                    follows: ClubMembership.joining
                    onClicked: entry.isAsked ? ClubMembership.leaveClub(true) : ClubMembership.joinClub(entry.record.clubId)
                }
            }
        }
    }
}
