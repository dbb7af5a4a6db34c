import Casino.Clubs
import Casino.Ui

TeaserTile {
    readonly property clubChallengeView challenge: ClubChallenges.view

    title: Tr.text("clubs.club")
    line: Clubs.inClub ? Clubs.club.name : Tr.text("clubs.teaser_line")
    brief: challenge.collectable ? Tr.text("clubs.collect") : title
    claimable: challenge.collectable
    picture: "icons/club"
    progress: Clubs.inClub && challenge.exists ? challenge.progress : -1
    progressLabel: challenge.exists ? challenge.finished + "/" + challenge.total : ""
    onClicked: if (!locked) Clubs.openFeature()
}
