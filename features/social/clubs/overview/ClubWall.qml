import QtQuick
import Casino.Clubs
import Casino.Ui

/// The player's club on the wall of its house, between two lanterns.
Item {
    property alias club: card.club

    width: 384
    height: 628

    SkinableImage { x: 20 - width / 2; address: "clubs/lantern" }
    SkinableImage { x: parent.width - 20 - width / 2; address: "clubs/lantern"; mirror: true }
    ClubCard { id: card; x: 42; y: -8; club: Clubs.club }
}
