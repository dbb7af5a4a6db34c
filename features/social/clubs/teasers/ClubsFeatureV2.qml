import QtQuick
import Casino.Clubs
import Casino.Profile
import Casino.Ui

/// The player's club on the profile.
ProfileV2Feature {
    id: tile

    readonly property club club: Clubs.club

    readonly property string level: Tr.text("clubs.level", {number: club.rankLevel})
    readonly property string standing: (club.rank > 0 ? Tr.text("clubs.rank_title", {number: ClubRanks.numeral(club.rank)}) + " · " : "")
        + level

    // On a tablet only one fits, and the rank stands on the badge.
    title: !available ? Tr.text("clubs.club") : width > 130 ? standing : level
    available: Clubs.unlocked && Clubs.inClub
    locked: !Clubs.unlocked
    featureIcon: available ? "" : "icons/club"
    featureStatus: available ? club.name : Clubs.inClub ? "" : Tr.text("clubs.join_public_club")
    picture: [
        ClubLogo { visible: tile.available; anchors.fill: parent; logo: tile.available ? tile.club.logo : "" },
        SkinableImage {
            visible: tile.available && tile.club.rank > 0
            x: 50
            y: 42
            width: 36
            height: 36
            address: visible ? ClubRanks.badge(tile.club.rank) : ""
        }
    ]
    onOpenFeature: Clubs.openFeature()

    Accessible.name: Tr.text("clubs.club")
    Accessible.description: available ? standing : featureStatus
}
