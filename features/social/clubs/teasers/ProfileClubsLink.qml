import Casino.Clubs
import Casino.Profile
import Casino.Ui

/// The player's club in the wardrobe.
ProfileFeature {
    title: Tr.text("clubs.club")
    bigIcon: Clubs.inClub ? "" : "icons/club"
    status: Clubs.inClub ? Clubs.club.name : ""
    detail: Clubs.inClub ? Tr.text("clubs.level", {number: Clubs.club.rankLevel}) : Tr.text("clubs.join_public_club")
    onOpenFeature: Clubs.openFeature()

    ClubLogo { visible: Clubs.inClub; x: 10; y: 9; width: 58; height: 58; logo: Clubs.inClub ? Clubs.club.logo : "" }
}
