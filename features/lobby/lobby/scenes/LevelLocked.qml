import QtQuick
import Casino.Lobby
import Casino.Ui

/// The player taps a game that opens at a higher level.
GameLocked {
    picture: "icons/lock"
    mark: parameter.minLevel ?? ""
    title: Tr.text("lobby.level_needed", {levelnumber: parameter.minLevel ?? 0})
    ways: [Tr.text("lobby.level_way_rounds"), Tr.text("lobby.level_way_bets")]
}
