import Casino.Clubs
import Casino.Profile
import Casino.Ui

/// The player's club in the wardrobe.
ProfileFeature {
    title: Tr.text("clubs.club")
    bigIcon: Clubs.inClub ? "clubs/clublogos/" + Clubs.club.logo : "icons/club"
    status: Clubs.inClub ? Clubs.club.name : ""
    detail: Clubs.inClub ? Tr.text("clubs.level", {number: Clubs.club.rankLevel}) : Tr.text("clubs.join_public_club")
    onOpenFeature: Clubs.openFeature()
}
