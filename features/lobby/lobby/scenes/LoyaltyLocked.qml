import QtQuick
import Casino.GameList
import Casino.Lobby
import Casino.Ui

/// The player taps a game for a higher loyalty level.
GameLocked {
    readonly property string status: GameIcons.loyaltyName(parameter.minLevel ?? 0)

    picture: GameIcons.loyaltyPicture(parameter.minLevel ?? 0)
    title: Tr.text("lobby.status_needed", {status: status})
    ways: [Tr.text("lobby.status_way_points"), Tr.text("lobby.status_way_shop")]
}
