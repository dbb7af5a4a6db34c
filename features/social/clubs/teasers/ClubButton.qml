import Casino.Clubs
import Casino.Ui

TeaserTile {
    title: Tr.text("clubs.club")
    line: Clubs.inClub ? Clubs.club.name : Tr.text("clubs.teaser_line")
    picture: "icons/club"
    onClicked: if (!locked) Clubs.openFeature()
}
