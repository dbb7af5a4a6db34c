import QtQuick
import Casino.Clubs
import Casino.Ui

/// How high the club has climbed, and what the next rank brings.
TapPlate {
    id: card

    readonly property club club: Clubs.club

    look: "card"

    Accessible.role: Accessible.Button
    Accessible.name: rank.text + ", " + level.text
    Accessible.onPressAction: card.click()

    RankBadge { id: badge; x: 6; anchors.verticalCenter: parent.verticalCenter; width: 114; height: 114; rank: card.club.rank }
    Column {
        x: 124
        width: card.width - x - 14
        anchors.verticalCenter: parent.verticalCenter
        spacing: 4

        Headline {
            id: rank
            width: parent.width
            text: card.club.rank > 0 ? Tr.text("clubs.rank_title", {number: ClubRanks.numeral(card.club.rank)})
                : Tr.text("clubs.rank_title_none")
        }
        Label {
            id: level
            width: parent.width
            text: Tr.text("clubs.level", {number: card.club.rankLevel})
            color: Ink.soft
            font.pixelSize: Theme.size.small
        }
        ProgressBar { width: parent.width; height: 14; progress: card.club.rankLevelProgress / 100 }
        Row {
            width: parent.width
            spacing: 6

            SkinableImage { id: icon; visible: address !== ""; width: 26; height: 26; address: ClubRanks.nextUnlockIcon }
            Label {
                readonly property string what: ClubRanks.nextUnlocks || (icon.visible ? Tr.text("clubs.rank_reward_club_jackpot") : "")

                width: parent.width - (icon.visible ? 32 : 0)
                visible: text !== ""
                text: what ? Tr.text("clubs.next_rank_brings", {what}) : ""
                color: Ink.quiet
                font.pixelSize: Theme.size.least
            }
        }
    }
}
