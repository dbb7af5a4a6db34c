import QtQuick
import Casino.GameList
import Casino.Lobby
import Casino.Ui

/// The player taps a game for a higher loyalty level.
GameLocked {
    readonly property string status: GameIcons.loyaltyName(parameter.minLevel ?? 0)

    stage: "stages/sea"
    picture: GameIcons.loyaltyPicture(parameter.minLevel ?? 0)
    ribbon: status
    title: Tr.text("lobby.status_needed", {status: status})
    ways: [
        {picture: "icons/free spins", text: Tr.text("lobby.status_way_points")},
        {picture: "icons/shop", text: Tr.text("lobby.status_way_shop")}
    ]
}
