import Casino.Clubs
import Casino.Ui

/// The player's club on the wall of its house, between two lanterns.
SkinableImage {
    property alias club: card.club

    width: 384
    height: 628
    address: "clubs/wall"

    ClubCard { id: card; x: 42; y: -8; club: Clubs.club }
}
