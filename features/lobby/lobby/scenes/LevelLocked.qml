import QtQuick
import Casino.Lobby
import Casino.Ui

/// The player taps a game that opens at a higher level.
GameLocked {
    stage: "stages/violet"
    picture: "icons/lock"
    ribbon: Tr.text("lobby.lock_level", {level: parameter.minLevel ?? 0})
    title: Tr.text("lobby.level_needed", {levelnumber: parameter.minLevel ?? 0})
    ways: [{picture: "icons/free spins", text: Tr.text("lobby.level_way_rounds")}]
}
